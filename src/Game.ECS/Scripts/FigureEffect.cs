using Engine.Drawing;

namespace Game.ECS.Scripts;

/// Changes the look of whoever an effect is shown on, as long as that effect lasts.
public abstract class FigureEffect : Component
{
    public Colour color = Colour.White;

    /// How much of its full strength it gains in a second.
    public float activationSpeed = 5;
}

/// Light on the figure's edges, and a line of the same colour round it.
public sealed class OutlineEffect : FigureEffect
{
    public float strength = 1.1f;

    /// How narrow the light is: 1 reaches far into the middle, 5 is a thin rim.
    public float power = 3.5f;

    /// The light pulses: so many radians a second, and by so much of its narrowness.
    public float powerSineSpeed = 5;
    public float powerSineOffset = 0.9f;
}

/// The whole figure takes on a colour.
public sealed class SkinEffect : FigureEffect
{
    /// Whether the figure has no outline as long as any of that colour is seen.
    public bool disableOutline;
}
