/*
 * Offers one row of the projectile table as read-only properties, each passed straight through
 * from Def without conversion, range check or default, so a change in the table reaches callers as
 * it stands.
 */
namespace Game.Domain.Projectiles;

public sealed class ProjectileModel(Lifetime lifetime, ProjectileDef def, ProjectileData data) : Model<ProjectileDef, ProjectileData>(lifetime, def, data)
{
    public string Key => Def.key;
    public string Prefab => Def.prefab;
    public float Speed => Def.speed;
    public float ReachDistance => Def.reachDistance;
    public ProjectileTrajectory Trajectory => Def.trajectory;
    /// <summary>
    /// Null when the table names none, as with SpecialMuzzle and Destructible, so callers have to
    /// allow for that.
    /// </summary>
    public string? ImpactPrefab => Def.impactPrefab;
    public string? SpecialMuzzle => Def.specialMuzzle;
    public float Slowdown => Def.slowdown;
    public float SlowdownStart => Def.slowdownStart;
    public float SlowdownEnd => Def.slowdownEnd;
    /// <summary>
    /// Reads speedSnappiness, whereas the other properties share the name of their field.
    /// </summary>
    public float Snappiness => Def.speedSnappiness;
    public float ThrowHeight => Def.throwHeight;
    public float StartCircleSpread => Def.startCircleSpread;
    public float TargetCircleSpread => Def.targetCircleSpread;
    public float TargetConeSpread => Def.targetConeSpread;
    public float RandomSpeedMul => Def.randomSpeedMul;
    public float CameraFocusTravel => Def.cameraFocusTravel;
    public float ImpactShakeAmpl => Def.impactShakeAmpl;
    public float ImpactShakeDuration => Def.impactShakeDuration;

    /// <summary>What can be shot out of the air.</summary>
    public string? Destructible => Def.destructible;
}
