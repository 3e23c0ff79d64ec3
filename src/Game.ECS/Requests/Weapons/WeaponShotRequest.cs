namespace Game.ECS.Requests.Weapons;

/// One shot of a round, with its own stray.
public readonly record struct WeaponShotRequest(Entity sourceEntity, Vector3 raycastOrigin, Vector3 raycastDirection);
