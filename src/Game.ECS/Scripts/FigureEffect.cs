using Engine.Drawing;

namespace Game.ECS.Scripts;

/// <summary>Changes the look of whoever an effect is shown on, as long as that effect lasts.</summary>
public abstract class FigureEffect : Component
{
    public Colour color = Colour.White;

    /// <summary>How much of its full strength it gains in a second.</summary>
    public float activationSpeed = 5;
}

/// <summary>Light on the figure's edges, and a line of the same colour round it.</summary>
public sealed class OutlineEffect : FigureEffect
{
    public float strength = 1.1f;

    /// <summary>How narrow the light is: 1 reaches far into the middle, 5 is a thin rim.</summary>
    public float power = 3.5f;

    /// <summary>The light pulses: so many radians a second, and by so much of its narrowness.</summary>
    public float powerSineSpeed = 5;
    public float powerSineOffset = 0.9f;
}

/// <summary>The whole figure takes on a colour.</summary>
public sealed class SkinEffect : FigureEffect
{
    /// <summary>Whether the figure has no outline as long as any of that colour is seen.</summary>
    public bool disableOutline;
}
