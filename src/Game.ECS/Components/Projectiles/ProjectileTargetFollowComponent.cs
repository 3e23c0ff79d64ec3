namespace Game.ECS.Components.Projectiles;

/// The projectile chases somebody.
public struct ProjectileTargetFollowComponent
{
    public Entity targetEntity;
    public bool followCritical;
}
