using Engine.Effects;

namespace Game.ECS.Scripts;

/// <summary>How a barricade looks while it is whole, damaged or protected.</summary>
public sealed class BarricadeConfig : Component
{
    /// <summary>From whole to ruined.</summary>
    public BarricadeStateVisual[] states;

    public Particles shieldAppearEffect;
    public Particles shieldDestroyEffect;
    public SceneObject shieldVisual;
    public SceneObject invincibleVisual;
}

/// <summary>A look that counts as long as at least this part of the health is left.</summary>
public sealed class BarricadeStateVisual
{
    public float minRatio;
    public Particles particleSystem;
    public SceneObject visualRoot;
}
