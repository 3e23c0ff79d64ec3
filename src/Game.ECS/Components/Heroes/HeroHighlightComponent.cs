using Engine.Drawing;

namespace Game.ECS.Components.Heroes;

/// How plainly the hero is marked as the one whom the player steers.
public struct HeroHighlightComponent
{
    /// Lies at his feet.
    public Sprite ring;

    /// From 0 to 1.
    public float strength;
}
