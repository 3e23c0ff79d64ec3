namespace Game.ECS.Components.Projectiles;

/// The flight is over. The projectile stays a moment longer, for those who ask what hit them.
public struct ProjectileReachedMarker
{
    /// Seconds that it stays.
    public const float Linger = 0.1f;

    public float disposeDelay;
}

/// It has leapt twice or more.
public struct ProjectileBouncedMarker;

public struct ProjectileIgnoreDefenceMarker;
