using Engine.Effects;

namespace Game.ECS.Components.Projectiles;

/// <summary>Speed along the way, in parts of the projectile's own.</summary>
public struct ProjectileSpeedCurveComponent
{
    public Curve curve;
}

public sealed class ProjectileSpeedCurveProvider : Provider<ProjectileSpeedCurveComponent>;
