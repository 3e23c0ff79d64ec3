using Engine.Drawing;

namespace Game.ECS.Components.Heroes;

/// <summary>How plainly the hero is marked as the one whom the player steers.</summary>
public struct HeroHighlightComponent
{
    /// <summary>Lies at the hero's feet.</summary>
    public Sprite ring;

    /// <summary>From 0 to 1.</summary>
    public float strength;
}
