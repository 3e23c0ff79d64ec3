using Engine.Effects;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// <summary>The barricade in front of a hero.</summary>
public struct HeroBarricadeComponent
{
    public Transform root;
    /// <summary>From whole to ruined.</summary>
    public BarricadeStateVisual[] states;
    public Particles shieldAppearEffect;
    public Particles shieldDestroyEffect;
    public SceneObject shieldVisual;
    public SceneObject invincibleVisual;
    /// <summary>Seconds until a hit may shake it again.</summary>
    public float damageEffectDelay;
    /// <summary>Which of the states is seen.</summary>
    public int shownState;
    /// <summary>Seconds of shaking that are left, and how far it leans at most, in radians.</summary>
    public float shakeTime;
    public float shakeAngle;
}
