using Engine.Effects;

namespace Game.ECS.Scripts;

/// How a barricade looks while it is whole, damaged or protected.
public sealed class BarricadeConfig : Component
{
    /// From whole to ruined.
    public BarricadeStateVisual[] states;

    public Particles shieldAppearEffect;
    public Particles shieldDestroyEffect;
    public SceneObject shieldVisual;
    public SceneObject invincibleVisual;
}

/// A look that counts as long as at least this part of the health is left.
public sealed class BarricadeStateVisual
{
    public float minRatio;
    public Particles particleSystem;
    public SceneObject visualRoot;
}
