namespace Game.ECS.Components.Projectiles;

/// <summary>The projectile chases somebody.</summary>
public struct ProjectileTargetFollowComponent
{
    public Entity targetEntity;
    public bool followCritical;
}
