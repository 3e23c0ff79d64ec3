namespace Game.ECS.Requests.Weapons;

/// <summary>One shot of a round, with its own stray.</summary>
public readonly record struct WeaponShotRequest(Entity SourceEntity, Vector3 RaycastOrigin, Vector3 RaycastDirection);
