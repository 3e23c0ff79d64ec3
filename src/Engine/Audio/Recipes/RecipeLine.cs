/*
 * Splits one line of recipe text into a word, a name and key=value settings, and turns the
 * settings into typed values on request. Asking for a setting also notes its key, so an owner must
 * ask for all it understands before it calls Finish, which faults the keys nobody asked for. Text
 * that can't be parsed becomes a ContentException that begins with the line's place.
 */
using Engine.Assets;
using Engine.Audio.Synth;

namespace Engine.Audio.Recipes;

/// <summary>One line of a recipe: a word, perhaps a name, and settings such as "decay=80ms".</summary>
sealed class RecipeLine
{
    readonly string place;
    readonly Dictionary<string, string> settings = [];
    /// <summary>
    /// Keys asked for so far, written or not; Finish checks against them and draws its suggestions
    /// from them.
    /// </summary>
    readonly HashSet<string> known = [];
    readonly string? stray;

    /// <summary>
    /// The text must hold at least one word, or the constructor throws; RecipePage skips blank
    /// lines before it comes here.
    /// </summary>
    public RecipeLine(string text, string place)
    {
        this.place = place;
        Text = text;
        IsHeader = !char.IsWhiteSpace(text[0]);
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        Word = words[0];
        // A key written twice keeps its last value. Only a header takes a lone word as its name;
        // any further one, or one in an indented line, is held as stray until Finish.
        foreach (var word in words.AsSpan(1))
            if (word.IndexOf('=') is var split and > 0)
                settings[word[..split]] = word[(split + 1)..];
            else if (Name == "" && IsHeader)
                Name = word;
            else
                stray ??= word;
    }

    /// <summary>The line as it is written.</summary>
    public string Text { get; }

    public string Word { get; }

    public string Name { get; } = "";

    /// <summary>Whether the line opens a block. The other lines of a block are indented.</summary>
    public bool IsHeader { get; }

    public string Setting(string key, string otherwise)
    {
        known.Add(key);
        return settings.GetValueOrDefault(key, otherwise);
    }

    public string[] List(string key) => Setting(key, "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public bool Flag(string key, bool otherwise = false) => Setting(key, otherwise ? "yes" : "no") switch
    {
        "yes" => true,
        "no" => false,
        var text => throw Fault($"{key} should be yes or no, not '{text}'"),
    };

    /// <summary>
    /// An empty value, as in "db=", counts as absent.
    /// </summary>
    public float Number(string key, float otherwise) =>
        Setting(key, "") is { Length: > 0 } text ? Read(key, text, Quantity.Parse) : otherwise;

    /// <summary>
    /// The fraction is cut off after the range check: 2.7 gives 2, while 0.5 and 1.2k are faults.
    /// </summary>
    public int Count(string key, int otherwise) =>
        Number(key, otherwise) is var number and >= 1 and <= 1000 ? (int)number : throw Fault($"{key} should be a number from 1 to 1000");

    public Curve? Curve(string key) => Setting(key, "") is { Length: > 0 } text ? Read(key, text, Synth.Curve.Parse) : null;

    public Curve Curve(string key, string otherwise) => Read(key, Setting(key, otherwise), Synth.Curve.Parse);

    public T Read<T>(string key, string text, Func<string, T> parse)
    {
        try
        {
            return parse(text);
        }
        catch (FormatException exception)
        {
            throw Fault($"{key}: {exception.Message}");
        }
    }

    /// <summary>Call this after all settings were read: what is left over is a slip of the pen.</summary>
    public void Finish()
    {
        if (stray != null)
            throw Fault($"'{stray}' stands alone; settings are written as key=value");
        foreach (var key in settings.Keys)
            if (!known.Contains(key))
                throw Fault($"{Word} has no '{key}'{Suggestion.For(key, known)}");
    }

    public ContentException Fault(string message) => new($"{place}: {message}");
}
