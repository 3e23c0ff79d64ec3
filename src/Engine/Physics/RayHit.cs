namespace Engine.Physics;

/// <summary>Where a ray or a moving sphere met a collider: the point and the outward direction of its surface, and the way until there.</summary>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider);
