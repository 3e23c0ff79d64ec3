using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>How a box of the theme looks. Lengths are units.</summary>
public sealed record BoxStyle
{
    const float PressedLip = 3;

    BoxStyle? pressed;

    /// <summary>What the theme calls it.</summary>
    public string Name { get; internal init; } = "";

    /// <summary>How much lower than usual the surface stands, as on a pressed button. Its content should follow.</summary>
    public float Sunk { get; private init; }

    /// <summary>The same box pushed in, as large as before.</summary>
    public BoxStyle Pressed => pressed ??= Sunk > 0 ? this : Press();

    internal float Radius { get; init; } = 20;
    internal float Skew { get; init; }
    internal float Ink { get; init; }
    internal Colour InkColour { get; init; } = Theme.Ink;
    internal float Lip { get; init; }
    internal Colour LipColour { get; init; }
    internal float Rim { get; init; }
    internal Colour[] RimFill { get; init; } = [];
    internal float Groove { get; init; }
    internal Colour[] Fill { get; init; } = [];
    internal BoxPattern Pattern { get; init; }
    internal float PatternStrength { get; init; }
    internal float Gloss { get; init; }
    internal float Light { get; init; }
    internal float Well { get; init; }
    internal float Glow { get; init; }
    internal Colour GlowColour { get; init; }
    internal float ShadowDrop { get; init; }
    internal float ShadowBlur { get; init; }
    internal float ShadowStrength { get; init; }

    /// <summary>Room that ink, glow and shadow need around the box.</summary>
    internal float Overhang => Ink + MathF.Max(Glow * 1.6f, ShadowBlur * 1.5f + MathF.Abs(ShadowDrop)) + 2;

    /// <summary>How far from its left and right edges a box of a height looks different from its middle.</summary>
    internal float SideWidth(float height)
    {
        const float WellShadow = 16;
        var corner = MathF.Max(MathF.Min(Radius, height / 2), Rim + (Well > 0 ? WellShadow : 0));
        return corner + 1.5f * MathF.Max(Glow, ShadowBlur) + MathF.Abs(Skew) * height / 100 + 2;
    }

    /// <summary>Whether both are the same style. Boxes are looked up in every frame, so their values are not compared.</summary>
    public bool Equals(BoxStyle? other) => ReferenceEquals(this, other);

    /// <inheritdoc/>
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    BoxStyle Press() => this with
    {
        pressed = null,
        Sunk = MathF.Max(0, Lip - PressedLip),
        Lip = MathF.Min(Lip, PressedLip),
        Fill = [.. Fill.Select(colour => colour.Towards(Fill[^1], 0.6f).Shade(0.94f))],
        Gloss = 0,
        Light = Light * 0.4f,
    };
}
