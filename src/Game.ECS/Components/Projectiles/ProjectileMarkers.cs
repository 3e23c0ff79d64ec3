namespace Game.ECS.Components.Projectiles;

/// <summary>The flight is over. The projectile stays a moment longer, because the events of its hits refer to it.</summary>
public struct ProjectileReachedMarker
{
    /// <summary>Seconds that it stays.</summary>
    public const float Linger = 0.1f;

    public float disposeDelay;
}

/// <summary>The projectile has bounced twice or more.</summary>
public struct ProjectileBouncedMarker;

public struct ProjectileIgnoreDefenceMarker;

/// <summary>No enemy had noticed the shooter.</summary>
public struct ProjectileFromStealthMarker;

/// <summary>The camera goes with the projectile for the first part of its flight.</summary>
public struct ProjectileCameraFocusMarker
{
    /// <summary>Up to this share of the way.</summary>
    public float focusTravel;
}
