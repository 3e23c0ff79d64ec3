using Engine.Effects;

namespace Game.ECS.Components.Projectiles;

/// Speed along the way, in parts of the projectile's own.
public struct ProjectileSpeedCurveComponent
{
    public Curve curve;
}

public sealed class ProjectileSpeedCurveProvider : Provider<ProjectileSpeedCurveComponent>;
