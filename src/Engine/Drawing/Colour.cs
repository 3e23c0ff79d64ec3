using System.Globalization;

namespace Engine.Drawing;

/// <summary>A colour as screens show it, with alpha: 255 is solid.</summary>
public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    /// <summary>White.</summary>
    public static Colour White => new(255, 255, 255);

    /// <summary>Red, green and blue from 0 to 1.</summary>
    public Vector3 Rgb => new Vector3(R, G, B) / 255;

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Colour Parse(string text) => Parse(text.AsSpan());

    /// <summary>Reads a colour without a string, for views that choose it anew at every change.</summary>
    public static Colour Parse(ReadOnlySpan<char> text)
    {
        var digits = text.StartsWith('#') ? text[1..] : [];
        if (digits.Length is 6 or 8 && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
        {
            if (digits.Length == 6)
                value = value << 8 | 0xFF;
            return new Colour((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        }
        throw new FormatException($"'{text}' is not written as #RRGGBB or #RRGGBBAA");
    }

    /// <summary>The colour at a share of the way from one to another.</summary>
    public static Colour Lerp(Colour from, Colour to, float amount)
    {
        var mixed = Vector4.Lerp(new Vector4(from.R, from.G, from.B, from.A), new Vector4(to.R, to.G, to.B, to.A), amount) + new Vector4(0.5f);
        return new Colour((byte)mixed.X, (byte)mixed.Y, (byte)mixed.Z, (byte)mixed.W);
    }

    /// <summary>The colour made lighter (above 1) or darker (below 1).</summary>
    public Colour Shade(float factor)
    {
        var shaded = Vector3.Clamp(Rgb * factor, Vector3.Zero, Vector3.One) * 255;
        return new Colour((byte)shaded.X, (byte)shaded.Y, (byte)shaded.Z, A);
    }

    /// <inheritdoc/>
    public override string ToString() => A == 255 ? $"#{R:X2}{G:X2}{B:X2}" : $"#{R:X2}{G:X2}{B:X2}{A:X2}";
}
