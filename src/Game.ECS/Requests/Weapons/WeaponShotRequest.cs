namespace Game.ECS.Requests.Weapons;

/// One shot of a round, with its own stray.
public readonly record struct WeaponShotRequest(Entity SourceEntity, Vector3 RaycastOrigin, Vector3 RaycastDirection);
