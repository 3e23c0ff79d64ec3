using System.Globalization;
using System.Reflection;
using Engine.Canvas;
using Engine.Documents;

namespace Engine.ViewBinding;

/// <summary>Reads values as view files write them. The common ones are read without making a string, because some change in every frame.</summary>
static class ValueReader
{
    static readonly Dictionary<Type, Delegate> Readers = new()
    {
        [typeof(string)] = new SpanReader<string>(text => text.ToString()),
        [typeof(bool)] = new SpanReader<bool>(Truth),
        [typeof(int)] = new SpanReader<int>(WholeNumber),
        [typeof(float)] = new SpanReader<float>(Number),
        [typeof(Vector2)] = new SpanReader<Vector2>(Vector),
        [typeof(Extent)] = new SpanReader<Extent>(Extent),
        [typeof(Edges)] = new SpanReader<Edges>(Edges),
    };

    public static SpanReader<T> For<T>()
    {
        if (Readers.TryGetValue(typeof(T), out var reader))
            return (SpanReader<T>)reader;
        if (typeof(T).IsEnum)
            return Choice<T>;
        if (Nullable.GetUnderlyingType(typeof(T)) is { } inner)
        {
            var method = typeof(ValueReader).GetMethod(nameof(ForNullable), BindingFlags.NonPublic | BindingFlags.Static)!;
            return (SpanReader<T>)method.MakeGenericMethod(inner).Invoke(null, null)!;
        }
        return text => (T)ValueParser.Parse(typeof(T), text.ToString());
    }

    /// <summary>Finds the words of a text and counts them. One that doesn't fit in stays a part of the last.</summary>
    public static int Words(ReadOnlySpan<char> text, Span<Range> words) => text.Split(words, ' ', StringSplitOptions.RemoveEmptyEntries);

    public static float Number(ReadOnlySpan<char> text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException("a number");

    /// <summary>196, or * for all there is, *-16 for all but 16, 50%, auto for what the content needs.</summary>
    public static Extent Extent(ReadOnlySpan<char> text)
    {
        if (text is "auto")
            return Canvas.Extent.Content;
        if (text.StartsWith('*'))
            return new Extent(1, text.Length == 1 ? 0 : Number(text[1..]));
        return text.EndsWith('%') ? new Extent(Number(text[..^1]) / 100, 0) : Number(text);
    }

    /// <summary>A corner or side by its letters: t, b, l, r and c.</summary>
    public static Vector2 Corner(ReadOnlySpan<char> letters)
    {
        var corner = new Vector2(0.5f);
        foreach (var letter in letters)
            corner = letter switch
            {
                'l' => corner with { X = 0 },
                'r' => corner with { X = 1 },
                'b' => corner with { Y = 0 },
                't' => corner with { Y = 1 },
                'c' => corner,
                _ => throw new FormatException("a corner or side in letters of t, b, l, r and c, such as \"tr\""),
            };
        return corner;
    }

    static SpanReader<T?> ForNullable<T>() where T : struct
    {
        var read = For<T>();
        return text => read(text);
    }

    static bool Truth(ReadOnlySpan<char> text) => bool.TryParse(text, out var value) ? value : throw new FormatException("true or false");

    static int WholeNumber(ReadOnlySpan<char> text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException("a whole number");

    static T Choice<T>(ReadOnlySpan<char> text) => Enum.TryParse(typeof(T), text, ignoreCase: true, out var value) && Enum.IsDefined(typeof(T), value)
        ? (T)value
        : throw new FormatException($"one of {string.Join(", ", Enum.GetNames(typeof(T)).Select(name => name.ToLowerInvariant()))}");

    // One number for all sides, two for left and right and for top and bottom, or four from the left round with the clock.
    static Edges Edges(ReadOnlySpan<char> text)
    {
        Span<float> numbers = stackalloc float[5];
        return Numbers(text, numbers) switch
        {
            1 => new Edges(numbers[0]),
            2 => new Edges(numbers[0], numbers[1], numbers[0], numbers[1]),
            4 => new Edges(numbers[0], numbers[1], numbers[2], numbers[3]),
            _ => throw new FormatException("one, two or four numbers"),
        };
    }

    static Vector2 Vector(ReadOnlySpan<char> text)
    {
        if (text.Length > 0 && char.IsAsciiLetter(text[0]))
            return Corner(text);
        Span<float> numbers = stackalloc float[3];
        return Numbers(text, numbers) switch
        {
            1 => new Vector2(numbers[0]),
            2 => new Vector2(numbers[0], numbers[1]),
            _ => throw new FormatException("one or two numbers, or a corner such as \"tr\""),
        };
    }

    static int Numbers(ReadOnlySpan<char> text, Span<float> numbers)
    {
        Span<Range> words = stackalloc Range[numbers.Length];
        var count = Words(text, words);
        for (var i = 0; i < count; i++)
            numbers[i] = Number(text[words[i]]);
        return count;
    }
}
