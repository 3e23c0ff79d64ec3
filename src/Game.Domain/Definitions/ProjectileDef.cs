/*
 * Describes how a projectile flies, spreads and hits, and which prefabs it shows. Only the
 * projectile's own prefab has no default; the ones for impact and muzzle may be null.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class ProjectileDef
{
    [DDE("key")] public string key;
    [DDE("speed")] public float speed;
    [DDE("reach_distance")] public float reachDistance;
    [DDE("target_circle_spread", 0)] public float targetCircleSpread;
    [DDE("start_circle_spread", 0)] public float startCircleSpread;
    [DDE("target_cone_spread", 0)] public float targetConeSpread;
    [DDE("trajectory")] public ProjectileTrajectory trajectory;
    [DDE("impact_prefab", null), AssetOf("prefabs")] public string? impactPrefab;
    [DDE("prefab"), AssetOf("prefabs")] public string prefab;
    /// <summary>
    /// The 1 comes from the attribute. An instance made in code with new has 0 here, and also in
    /// slowdownEnd and speedSnappiness, so such code must set them itself.
    /// </summary>
    [DDE("slowdown", 1)] public float slowdown;
    [DDE("slowdown_start", 0)] public float slowdownStart;
    [DDE("slowdown_end", 1)] public float slowdownEnd;
    [DDE("random_speed_mul", 0)] public float randomSpeedMul;
    [DDE("speed_snappiness", 1)] public float speedSnappiness;
    [DDE("throw_height", 0)] public float throwHeight;
    [DDE("camera_focus_travel", 0)] public float cameraFocusTravel;
    [DDE("special_muzzle", null), AssetOf("prefabs")] public string? specialMuzzle;
    [DDE("destructible", null), KeyOf(typeof(DestructibleDef))] public string? destructible;
    [DDE("impact_shake_ampl", 0)] public float impactShakeAmpl;
    [DDE("impact_shake_duration", 0)] public float impactShakeDuration;
}
