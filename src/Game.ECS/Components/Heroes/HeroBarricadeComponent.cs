using Engine.Effects;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// The barricade in front of a hero.
public struct HeroBarricadeComponent
{
    public Transform root;
    /// From whole to ruined.
    public BarricadeStateVisual[] states;
    public Particles shieldAppearEffect;
    public Particles shieldDestroyEffect;
    public SceneObject shieldVisual;
    public SceneObject invincibleVisual;
    /// Seconds until a hit may shake it again.
    public float damageEffectDelay;
    /// Which of the states is seen.
    public int shownState;
    /// Seconds of shaking that are left, and how far it leans at most, in radians.
    public float shakeTime;
    public float shakeAngle;
}
