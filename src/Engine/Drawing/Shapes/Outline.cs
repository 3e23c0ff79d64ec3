using System.Globalization;

namespace Engine.Drawing.Shapes;

/// <summary>A line of flat points.</summary>
public readonly struct Outline(params Vector2[] points) : IEquatable<Outline>
{
    /// <summary>The points in order.</summary>
    public ReadOnlySpan<Vector2> Points => points;

    /// <summary>Reads points that are parted by spaces, the two numbers of a point by a comma: "0,0 0.5,0 0.5,1".</summary>
    public static Outline Parse(string text) => new([.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ParsePoint)]);

    /// <inheritdoc/>
    public bool Equals(Outline other) => Points.SequenceEqual(other.Points);

    /// <inheritdoc/>
    public override bool Equals(object? other) => other is Outline outline && Equals(outline);

    /// <inheritdoc/>
    public override int GetHashCode() => points is [var first, .., var last] ? HashCode.Combine(points.Length, first, last) : 0;

    static Vector2 ParsePoint(string text)
    {
        var comma = text.IndexOf(',');
        if (comma > 0 && TryRead(text[..comma], out var x) && TryRead(text[(comma + 1)..], out var y))
            return new Vector2(x, y);
        throw new FormatException($"'{text}' is not written as two numbers with a comma between them");
    }

    static bool TryRead(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number);
}
