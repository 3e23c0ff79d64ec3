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

/// Nobody knew of the shooter.
public struct ProjectileFromStealthMarker;

/// The camera goes with the projectile for the first part of its flight.
public struct ProjectileCameraFocusMarker
{
    /// Up to this share of the way.
    public float focusTravel;
}
