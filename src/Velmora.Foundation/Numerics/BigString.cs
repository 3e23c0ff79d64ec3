using System.Globalization;

namespace Velmora.Numerics;

/// <summary>Big numbers as players read them: "999", "1.50K", "45.7M", "4.00aa".</summary>
public static class BigString
{
    // One for every three digits: K, M, B, T, then aa to zz. Larger values show their power of ten.
    static readonly string[] Suffixes =
        ["", "K", "M", "B", "T", .. Enumerable.Range('a', 26).Select(letter => new string((char)letter, 2))];

    /// <summary>Three digits and a suffix; below one thousand the plain number with at most two decimals.</summary>
    public static string ToString(BigDouble value)
    {
        if (value.Exponent < 3)
        {
            var decimals = 2 - (int)Math.Max(value.Exponent, 0);
            // Adding zero takes the sign from what is rounded away.
            return (Math.Round(value.ToDoubleUnsafe(), decimals) + 0.0).ToString(CultureInfo.InvariantCulture);
        }

        var shift = (int)(value.Exponent % 3);
        var thousands = value.Exponent / 3;
        var suffix = thousands < Suffixes.Length ? Suffixes[thousands] : $"e{thousands * 3}";
        return shift switch
        {
            0 => string.Create(CultureInfo.InvariantCulture, $"{Math.Round(value.Mantissa, 2):F2}{suffix}"),
            1 => string.Create(CultureInfo.InvariantCulture, $"{Math.Round(value.Mantissa * 10, 1):F1}{suffix}"),
            _ => string.Create(CultureInfo.InvariantCulture, $"{Math.Round(value.Mantissa * 100):F0}{suffix}"),
        };
    }
}
