/*
 * Describes how an ability is performed: its animation, camera, projectile and effects. An
 * AbilityDef names its row here through its cast column, so several abilities can share one cast.
 * A column's second argument is its default, and key is the one column without one.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class AbilityCastDef
{
    [DDE("key")] public string key;
    [DDE("cast_animation", null)] public string? castAnimation;
    [DDE("cast_timeline", null)] public string? castTimeline;
    [DDE("cutscene_key", null), KeyOf(typeof(CutsceneDef))] public string? cutsceneKey;
    [DDE("camera_shake_amplitude", 0)] public float cameraShakeAmplitude;
    [DDE("camera_shake_duration", 0)] public float cameraShakeDuration;
    [DDE("projectile", null), KeyOf(typeof(ProjectileDef))] public string? projectile;
    /// <summary>
    /// The tables call this column projectile_remote, with the words the other way round from the
    /// field.
    /// </summary>
    [DDE("projectile_remote", false)] public bool remoteProjectile;
    [DDE("aim_cast", false)] public bool aimCast;
    [DDE("target_at_ahead_pos", false)] public bool targetAtAheadPos;
    [DDE("allow_input", false)] public bool allowInput;
    [DDE("cast_delay", 0)] public float castDelay;
    [DDE("hidden_cast", false)] public bool hiddenCast;
    [DDE("disable_generic_effects", false)] public bool disableGenericEffects;
    [DDE("additional_fov", 0)] public float additionalFov;
    /// <summary>
    /// Body and weapon each have one effect for use and another for cast. These are four
    /// independent prefab addresses, and null leaves out just that one.
    /// </summary>
    [DDE("body_effect_on_use", null), AssetOf("prefabs")] public string? bodyEffectOnUse;
    [DDE("weapon_effect_on_use", null), AssetOf("prefabs")] public string? weaponEffectOnUse;
    [DDE("body_effect_on_cast", null), AssetOf("prefabs")] public string? bodyEffectOnCast;
    [DDE("weapon_effect_on_cast", null), AssetOf("prefabs")] public string? weaponEffectOnCast;
    [DDE("execute_effect_time", 0)] public float executeEffectTime;
    [DDE("tutorial_alert_key", null), KeyOf(typeof(TutorialDef))] public string? tutorialAlertKey;
}
