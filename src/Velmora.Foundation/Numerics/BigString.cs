using Engine.ViewBinding;

namespace Velmora.Numerics;

/// <summary>Big numbers as players read them: "999", "1.50K", "45.7M", "4.00aa", or "1,50K" where their language has a comma.</summary>
public static class BigString
{
    // One for every three digits: K, M, B, T, then aa to zz. Larger values show their power of ten.
    static readonly string[] Suffixes =
        ["", "K", "M", "B", "T", .. Enumerable.Range('a', 26).Select(letter => new string((char)letter, 2))];

    /// <summary>Three digits and a suffix; below one thousand the plain number with at most two decimals.</summary>
    public static string ToString(BigDouble value)
    {
        using var text = TextBuilder.TakeForPlayers();
        AppendTo(text, value);
        return text.ToString();
    }

    /// <summary>Writes the same without making a string. It has a point unless the buffer is for players.</summary>
    public static void AppendTo(TextBuilder text, BigDouble value)
    {
        if (value.Exponent < 3)
        {
            var decimals = 2 - (int)Math.Max(value.Exponent, 0);
            // Adding zero takes the sign from what is rounded away.
            text.Append(Math.Round(value.ToDoubleUnsafe(), decimals) + 0.0);
            return;
        }

        switch (value.Exponent % 3)
        {
            case 0:
                text.Append(Math.Round(value.Mantissa, 2), "F2");
                break;
            case 1:
                text.Append(Math.Round(value.Mantissa * 10, 1), "F1");
                break;
            default:
                text.Append(Math.Round(value.Mantissa * 100), "F0");
                break;
        }
        var thousands = value.Exponent / 3;
        if (thousands < Suffixes.Length)
        {
            text.Append(Suffixes[thousands]);
            return;
        }
        text.Append("e");
        text.Append(thousands * 3);
    }
}
