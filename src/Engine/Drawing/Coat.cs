namespace Engine.Drawing;

/// <summary>What an effect puts over a figure or a mesh for a while: light on its edges, another line, transparency.</summary>
public sealed class Coat
{
    /// <summary>How solid the thing is, from 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Colour of the light on the edges.</summary>
    public Colour Glow { get; set; } = Colour.White;

    /// <summary>Strength of that light; 0 is none.</summary>
    public float GlowStrength { get; set; }

    /// <summary>How narrow the light is: 1 reaches far into the middle, 5 is a thin rim.</summary>
    public float GlowPower { get; set; } = 2;

    /// <summary>Colour of the line round the thing; nothing keeps the usual dark one.</summary>
    public Colour? Line { get; set; }

    /// <summary>Whether the thing looks the same without it.</summary>
    public bool IsIdle => Opacity >= 1 && GlowStrength <= 0 && Line == null;
}
