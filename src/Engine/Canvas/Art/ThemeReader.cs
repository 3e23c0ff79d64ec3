/*
 * Builds the named colours, text styles and boxes of a theme from XML, all within the constructor.
 * Each element goes through Read, which makes the entry and adds it to the dictionary of its kind.
 * Styles start from a base or a plain one, and Apply then changes them attribute by attribute
 * through the two tables of functions. Since names are looked up among the entries read so far,
 * order in the file matters and a style can't build on itself. Mistakes end the reading with a
 * fault that points at the element or attribute.
 */
using System.Xml.Linq;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>Reads the file of a theme from top to bottom. What an entry builds on must stand before it.</summary>
sealed class ThemeReader
{
    /// <summary>
    /// Each function takes the parts of a value in the order in which they are written, so the
    /// order of the assignments is the file's format. The result is a copy, which leaves the base
    /// untouched. Ink without a colour keeps the one it had from the base.
    /// </summary>
    static readonly Dictionary<string, Func<BoxStyle, ThemeValue, BoxStyle>> BoxAttributes = new()
    {
        ["radius"] = (box, value) => box with { Radius = value.Number() },
        ["skew"] = (box, value) => box with { Skew = value.Number() },
        ["ink"] = (box, value) => box with { Ink = value.Number(), InkColour = value.IsAtEnd ? box.InkColour : value.Colour() },
        ["lip"] = (box, value) => box with { Lip = value.Number(), LipColour = value.Colour() },
        ["rim"] = (box, value) => box with { Rim = value.Number(), RimFill = value.Colours() },
        ["groove"] = (box, value) => box with { Groove = value.Number() },
        ["fill"] = (box, value) => box with { Fill = value.Colours() },
        ["pattern"] = (box, value) => box with { Pattern = value.Choice<BoxPattern>(), PatternStrength = value.Number() },
        ["gloss"] = (box, value) => box with { Gloss = value.Number() },
        ["light"] = (box, value) => box with { Light = value.Number() },
        ["well"] = (box, value) => box with { Well = value.Number() },
        ["glow"] = (box, value) => box with { Glow = value.Number(), GlowColour = value.Colour() },
        ["shadow"] = (box, value) => box with { ShadowDrop = value.Number(), ShadowBlur = value.Number(), ShadowStrength = value.Number() },
    };

    /// <summary>
    /// Works like the table for boxes. With one colour written, the bottom takes the value's last
    /// one and the text has no gradient.
    /// </summary>
    static readonly Dictionary<string, Func<TextStyle, ThemeValue, TextStyle>> TextAttributes = new()
    {
        ["size"] = (text, value) => text with { Size = value.Number() },
        ["colour"] = (text, value) => text with { Top = value.Colour(), Bottom = value.IsAtEnd ? value.Last : value.Colour() },
        ["ink"] = (text, value) => text with { Ink = value.Number(), InkColour = value.IsAtEnd ? text.InkColour : value.Colour() },
        ["drop"] = (text, value) => text with { Drop = value.Number() },
        ["line"] = (text, value) => text with { LineSpacing = value.Number() },
        ["capitals"] = (text, value) => text with { IsUpper = value.Flag() },
    };

    /// <summary>
    /// Beside the program, not in the current directory.
    /// </summary>
    static readonly string FontFolder = Path.Combine(AppContext.BaseDirectory, "art");

    readonly AssetFile file;
    /// <summary>
    /// Its constructor is still running while this reads, and has set no more than its pictures. It
    /// may be handed to text styles, but its look-ups by name can't be used yet.
    /// </summary>
    readonly Theme theme;
    /// <summary>
    /// Needed during reading alone: text styles hold their typeface themselves, so the theme
    /// doesn't take this over.
    /// </summary>
    readonly Dictionary<string, Typeface> typefaces = [];

    public ThemeReader(AssetFile file, Theme theme)
    {
        (this.file, this.theme) = (file, theme);
        // The dictionaries are filled here, so they are complete once the constructor returns.
        foreach (var element in file.ReadXml().Elements())
            Read(element);
    }

    public Dictionary<string, BoxStyle> Boxes { get; } = [];

    public Dictionary<string, TextStyle> Texts { get; } = [];

    public Dictionary<string, Colour> Colours { get; } = [];

    void Read(XElement element)
    {
        switch (element.Name.LocalName)
        {
            case "typeface":
                Add(typefaces, element, ReadTypeface(element));
                break;
            case "colour":
                Add(Colours, element, Value(element, "value").Colour());
                break;
            case "text":
                // The name is set anew because a copy of a base would carry the base's name. Base
                // and typeface are listed at the end so that Apply doesn't reject them as unknown.
                Add(Texts, element, Apply(TextAttributes, element, TextBase(element) with { Name = Name(element) }, "base", "typeface"));
                break;
            case "box":
                // Unlike a text, a box needs no base.
                Add(Boxes, element, Apply(BoxAttributes, element, (Base(Boxes, element) ?? new BoxStyle()) with { Name = Name(element) }, "base"));
                break;
            default:
                throw file.Fault(element, $"a theme has no <{element.Name.LocalName}>; it has <typeface>, <colour>, <text> and <box>");
        }
    }

    /// <summary>
    /// Checks that the files exist but doesn't open them; Font does that when the first letter is
    /// looked for. The list keeps the order of the file and may be empty when the folder is
    /// missing.
    /// </summary>
    Typeface ReadTypeface(XElement element)
    {
        var slant = element.Attribute("slant") == null ? 0 : Value(element, "slant").Number();
        var fonts = new List<Font>();
        foreach (var font in element.Elements("font"))
        {
            var name = Required(font, "file");
            var path = Path.Combine(FontFolder, name.Value);
            if (File.Exists(path))
                fonts.Add(new Font(path, font.Attribute("scale") == null ? 1 : Value(font, "scale").Number(), slant));
            else if (Directory.Exists(FontFolder)) // it is missing where the game was built without its packages; the system's fonts help out then
                throw file.Fault(name, $"there is no font '{name.Value}'{Suggestion.For(name.Value, Directory.EnumerateFiles(FontFolder).Select(path => Path.GetFileName(path)))}");
        }
        return new Typeface(fonts, slant);
    }

    TextStyle TextBase(XElement element)
    {
        // A base alone is taken as it is, a typeface alone begins a new style, and both together
        // give the base with the other typeface. An unknown name of either ends in a fault.
        var style = Base(Texts, element);
        if (element.Attribute("typeface") is not { } attribute)
            return style ?? throw file.Fault(element, "a text style needs a typeface or a base");
        var typeface = Known(typefaces, attribute);
        return style == null ? new TextStyle(theme, typeface) : style with { Typeface = typeface };
    }

    /// <summary>
    /// Null means that no base is written; a base that isn't known throws instead.
    /// </summary>
    T? Base<T>(Dictionary<string, T> entries, XElement element) where T : class =>
        element.Attribute("base") is { } attribute ? Known(entries, attribute) : null;

    /// <summary>
    /// An entry is added after it has been read in full, so naming itself or a later one fails
    /// here, and circles can't arise.
    /// </summary>
    T Known<T>(Dictionary<string, T> entries, XAttribute name) => entries.TryGetValue(name.Value, out var entry)
        ? entry
        : throw file.Fault(name, $"{name.Name.LocalName} '{name.Value}' does not stand before this line{Suggestion.For(name.Value, entries.Keys)}");

    /// <summary>
    /// Attributes are applied in the order of the element, each to the result of the one before.
    /// What is not in the table is a fault: size on a box, for example.
    /// </summary>
    T Apply<T>(Dictionary<string, Func<T, ThemeValue, T>> known, XElement element, T style, params string[] readElsewhere)
    {
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name == "name" || readElsewhere.Contains(name))
                continue;
            if (!known.TryGetValue(name, out var apply))
                throw file.Fault(attribute, $"a <{element.Name.LocalName}> has no '{name}'{Suggestion.For(name, known.Keys)}");
            var value = new ThemeValue(file, attribute);
            style = apply(style, value);
            // Comes after the function, which has by then taken the parts it knows.
            value.CheckEnd();
        }
        return style;
    }

    void Add<T>(Dictionary<string, T> entries, XElement element, T entry)
    {
        // Names are unique within a kind; a box and a text may share one.
        if (!entries.TryAdd(Name(element), entry))
            throw file.Fault(element, $"there is already a <{element.Name.LocalName}> named '{Name(element)}'");
    }

    string Name(XElement element) => Required(element, "name").Value;

    /// <summary>
    /// A new value each time, so reading begins at its first part.
    /// </summary>
    ThemeValue Value(XElement element, string attribute) => new(file, Required(element, attribute));

    /// <summary>
    /// An attribute that is there but empty passes; only a missing one is a fault here.
    /// </summary>
    XAttribute Required(XElement element, string attribute) =>
        element.Attribute(attribute) ?? throw file.Fault(element, $"<{element.Name.LocalName}> needs a {attribute}");
}
