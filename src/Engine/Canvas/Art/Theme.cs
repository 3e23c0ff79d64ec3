using Engine.Assets;
using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>The boxes, text styles and colours of the interface by their names. A comment in its file explains how they are written.</summary>
public sealed class Theme
{
    /// <summary>Where a game keeps its theme.</summary>
    public const string Address = "ui/Theme";

    /// <summary>The colour of all outlines.</summary>
    public static readonly Colour Ink = new(10, 15, 44);

    readonly Dictionary<string, BoxStyle>.AlternateLookup<ReadOnlySpan<char>> boxes;
    readonly Dictionary<string, TextStyle>.AlternateLookup<ReadOnlySpan<char>> texts;
    readonly Dictionary<string, Colour>.AlternateLookup<ReadOnlySpan<char>> colours;

    /// <summary>Reads a theme. Its texts take their pictures from a book.</summary>
    public Theme(AssetFile file, PictureBook pictures)
    {
        Pictures = pictures;
        var reader = new ThemeReader(file, this);
        boxes = reader.Boxes.GetAlternateLookup<ReadOnlySpan<char>>();
        texts = reader.Texts.GetAlternateLookup<ReadOnlySpan<char>>();
        colours = reader.Colours.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    /// <summary>The pictures that texts name.</summary>
    public PictureBook Pictures { get; }

    /// <summary>The names of all boxes.</summary>
    public IReadOnlyCollection<string> BoxNames => boxes.Dictionary.Keys;

    /// <summary>The names of all text styles.</summary>
    public IReadOnlyCollection<string> TextNames => texts.Dictionary.Keys;

    /// <summary>The box with a name.</summary>
    public BoxStyle Box(ReadOnlySpan<char> name) => Find(boxes, name, "box");

    /// <summary>The text style with a name.</summary>
    public TextStyle Text(ReadOnlySpan<char> name) => Find(texts, name, "text style");

    /// <summary>The colour with a name.</summary>
    public Colour Colour(ReadOnlySpan<char> name) => Find(colours, name, "colour");

    internal Colour? FindColour(ReadOnlySpan<char> name) => colours.TryGetValue(name, out var colour) ? colour : null;

    static T Find<T>(Dictionary<string, T>.AlternateLookup<ReadOnlySpan<char>> entries, ReadOnlySpan<char> name, string kind)
    {
        if (entries.TryGetValue(name, out var found))
            return found;
        var written = name.ToString();
        throw new ContentException($"the theme has no {kind} '{written}'{Suggestion.For(written, entries.Dictionary.Keys)}");
    }
}
