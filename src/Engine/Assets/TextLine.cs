using System.Globalization;

namespace Engine.Assets;

/// <summary>One line of an authored text: words parted by spaces, taken one after the other, and options ("bevel=0.02") in any order. Whatever follows "//" is a remark.</summary>
public sealed class TextLine
{
    readonly AssetFile file;
    readonly int number;
    readonly List<string> words = [];
    readonly Dictionary<string, string> options = [];
    int next;

    TextLine(AssetFile file, int number, string text)
    {
        (this.file, this.number) = (file, number);
        foreach (var word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (word.IndexOf('=') is > 0 and var equals)
                options[word[..equals]] = word[(equals + 1)..];
            else
                words.Add(word);
    }

    /// <summary>Whether all words were taken.</summary>
    public bool IsAtEnd => next == words.Count;

    /// <summary>The next word without taking it; nothing at the end.</summary>
    public string Next => IsAtEnd ? "" : words[next];

    /// <summary>The options that nobody has taken yet.</summary>
    public IReadOnlyDictionary<string, string> Options => options;

    /// <summary>The lines of a file that say something.</summary>
    public static IEnumerable<TextLine> AllOf(AssetFile file)
    {
        var number = 0;
        foreach (var line in new TextAsset(file.ReadBytes()).Text.Split('\n'))
        {
            number++;
            var text = line.IndexOf("//", StringComparison.Ordinal) is >= 0 and var remark ? line[..remark] : line;
            if (!string.IsNullOrWhiteSpace(text))
                yield return new TextLine(file, number, text);
        }
    }

    /// <summary>A fault in this line.</summary>
    public ContentException Fault(string message) => new($"{file.Place}({number}): {message}");

    /// <summary>Takes the next word; a fault says what was expected instead of the line's end.</summary>
    public string Word(string expected) => IsAtEnd ? throw Fault($"the line ends where {expected} should stand") : words[next++];

    /// <summary>Takes the next word if it is this one.</summary>
    public bool TryTake(string word)
    {
        if (Next != word)
            return false;
        next++;
        return true;
    }

    /// <summary>Takes the next word as up to three numbers with commas between them; missing ones are 0.</summary>
    public Vector3 Vector(string expected) => ReadVector(Word(expected), expected);

    /// <summary>Takes the next word as any count of numbers with commas between them.</summary>
    public float[] Numbers(string expected) => Numbers(Word(expected), expected);

    /// <summary>Takes the next word as points with slashes between them.</summary>
    public Vector3[] Points(string expected) => [.. Word(expected).Split('/').Select(point => ReadVector(point, expected))];

    /// <summary>Takes an option, if it is there.</summary>
    public string? Option(string name) => options.Remove(name, out var value) ? value : null;

    /// <summary>Takes an option that is a number.</summary>
    public float Number(string name, float otherwise) => Option(name) is { } text ? Numbers(text, name)[0] : otherwise;

    /// <summary>Takes an option that is up to three numbers.</summary>
    public Vector3 Vector(string name, Vector3 otherwise) => Option(name) is { } text ? ReadVector(text, name) : otherwise;

    /// <summary>Refuses words and options that nobody took.</summary>
    public void End(params ReadOnlySpan<string> known)
    {
        if (!IsAtEnd)
            throw Fault($"nothing should follow before '{Next}'");
        foreach (var option in options.Keys)
            throw Fault($"there is no '{option}' here{Suggestion.For(option, known.ToArray())}");
    }

    /// <summary>Reads a part of a word as up to three numbers.</summary>
    public Vector3 ReadVector(string text, string expected)
    {
        var numbers = Numbers(text, expected);
        return numbers.Length <= 3
            ? new Vector3(numbers[0], numbers.ElementAtOrDefault(1), numbers.ElementAtOrDefault(2))
            : throw Fault($"'{text}' should be {expected}, no more than three numbers");
    }

    float[] Numbers(string text, string expected)
    {
        var parts = text.Split(',');
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw Fault($"'{text}' should be {expected}: numbers with commas between them");
        return numbers;
    }
}
