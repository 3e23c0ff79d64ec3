namespace Game.ECS.Components.Projectiles;

/// <summary>The projectile leaps on from its victim to the nearest other enemy.</summary>
public struct ProjectileBounceComponent
{
    public int remainingBounces;
    public int bounces;

    /// <summary>The share of its damage that each leap costs.</summary>
    public float damageMultiplier;

    /// <summary>Whether it bounces on only after a kill.</summary>
    public bool onlyOnDeath;

    public Entity previousBounceTargetId;
}
