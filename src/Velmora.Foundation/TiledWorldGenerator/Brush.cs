using Engine.Drawing;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. A kind of ground that authors paint.</summary>
public sealed record Brush(string Name) : BrushAbstract(Name)
{
    /// <inheritdoc/>
    public override string Info => "This is an ordinary brush";

    /// <summary>Reads a name, perhaps with a colour behind it: "wall #777777".</summary>
    public static new Brush Parse(string text) => text.IndexOf('#') is > 0 and var colour
        ? new Brush(text[..colour].TrimEnd()) { Color = Colour.Parse(text[colour..]) }
        : new Brush(text);
}
