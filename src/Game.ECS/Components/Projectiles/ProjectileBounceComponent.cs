namespace Game.ECS.Components.Projectiles;

/// The projectile leaps on from its victim to the nearest other enemy.
public struct ProjectileBounceComponent
{
    public int remainingBounces;
    public int bounces;

    /// The share of its damage that each leap costs.
    public float damageMultiplier;

    /// Whether it earns each leap by a kill.
    public bool onlyOnDeath;

    public Entity previousBounceTargetId;
}
