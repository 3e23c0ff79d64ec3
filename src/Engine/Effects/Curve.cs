using System.Globalization;

namespace Engine.Effects;

/// <summary>A number that changes over a life: its values are spread evenly from birth to end. Written as "0 1 0.5".</summary>
public readonly record struct Curve
{
    readonly float[]? values;

    /// <summary>A curve through these values.</summary>
    public Curve(params float[] values) => this.values = values;

    /// <summary>The number at a part of the life.</summary>
    public float At(float part)
    {
        if (values is not { Length: > 1 })
            return values?[0] ?? 0;
        var place = Math.Clamp(part, 0, 1) * (values.Length - 1);
        var first = Math.Min((int)place, values.Length - 2);
        return values[first] + (values[first + 1] - values[first]) * (place - first);
    }

    /// <summary>Reads a curve as it is written.</summary>
    public static Curve Parse(string text)
    {
        var words = text.Split(' ');
        var values = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out values[i]))
                throw new FormatException($"'{text}' is not written as numbers with spaces between them");
        return new Curve(values);
    }
}
