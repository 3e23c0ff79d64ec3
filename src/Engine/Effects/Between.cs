using System.Globalization;

namespace Engine.Effects;

/// <summary>A number that differs from one particle to the next. Written as "0.5" or as "0.4 0.8".</summary>
public readonly record struct Between(float From, float To)
{
    /// <summary>The number at a part of the way: chance picks the part.</summary>
    public float At(float part) => From + (To - From) * part;

    /// <summary>Always the same number.</summary>
    public static implicit operator Between(float number) => new(number, number);

    /// <summary>Reads it as it is written.</summary>
    public static Between Parse(string text)
    {
        Span<float> numbers = stackalloc float[2];
        var count = 0;
        foreach (var range in text.AsSpan().Split(' '))
            if (count == 2 || !float.TryParse(text.AsSpan(range), CultureInfo.InvariantCulture, out numbers[count++]))
                throw new FormatException($"'{text}' is not written as one number, or as the lowest and the highest");
        return new Between(numbers[0], numbers[count - 1]);
    }
}
