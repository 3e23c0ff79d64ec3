using System.Xml.Linq;
using Engine.Assets;
using Engine.Documents;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>An element of an art file with the colours that count there. It reads attributes and names their faults.</summary>
sealed class ArtNode(AssetFile file, XElement element, Palette palette, Artwork? portrait = null)
{
    // The attributes that the code has asked for; any other one is a mistake.
    readonly HashSet<string> known = [];

    public string Kind => element.Name.LocalName;

    public IEnumerable<ArtNode> Children => element.Elements().Select(child => new ArtNode(file, child, palette, portrait));

    /// <summary>The portrait for which the drawing around is made.</summary>
    public Artwork Portrait => portrait ?? throw Fault("there is only a portrait in a drawing that is made of many");

    /// <summary>The same element with other colours, and perhaps for a portrait.</summary>
    public ArtNode With(Palette colours, Artwork? about = null) => new(file, element, colours, about);

    public string Text(string name) => Find(name)?.Value ?? throw Fault($"<{Kind}> needs '{name}'");

    public string? TextOrNothing(string name) => Find(name)?.Value;

    public float Number(string name, float otherwise) => Read(name, otherwise, text => (float)ValueParser.Parse(typeof(float), text));

    public bool Flag(string name) => Read(name, false, text => (bool)ValueParser.Parse(typeof(bool), text));

    /// <summary>Two numbers, or one that stands for both.</summary>
    public Vector2 Pair(string name, Vector2 otherwise) => Read(name, otherwise, text => text.Trim().Contains(' ')
        ? (Vector2)ValueParser.Parse(typeof(Vector2), text)
        : new Vector2((float)ValueParser.Parse(typeof(float), text)));

    /// <summary>Colours from top to bottom.</summary>
    public Colour[] Colours(string name, string otherwise = "white") =>
        [.. Read(name, otherwise, text => text).Split(' ').Select(text => Colour(name, text))];

    public Colour Colour(string attribute, string text)
    {
        try
        {
            return palette.Parse(text);
        }
        catch (FormatException)
        {
            throw Fault(attribute, $"'{text}' is no colour of '{palette.Owner}'{Suggestion.For(text, palette.Names)}");
        }
    }

    public SKPath Path(string name) => SKPath.ParseSvgPathData(Text(name)) ?? throw Fault(name, $"'{name}' is no path; a path is written as in SVG, such as \"M0 0 L10 10 H0Z\"");

    /// <summary>Refuses attributes that nothing has asked for.</summary>
    public void Finish()
    {
        foreach (var attribute in element.Attributes())
            if (!known.Contains(attribute.Name.LocalName))
                throw file.Fault(attribute, $"<{Kind}> has no '{attribute.Name.LocalName}'{Suggestion.For(attribute.Name.LocalName, known)}");
    }

    public ContentException Fault(string message) => file.Fault(element, message);

    public ContentException Fault(string attribute, string message) => file.Fault((XObject?)element.Attribute(attribute) ?? element, message);

    T Read<T>(string name, T otherwise, Func<string, T> parse)
    {
        if (Find(name) is not { } attribute)
            return otherwise;
        try
        {
            return parse(attribute.Value);
        }
        catch (FormatException expected)
        {
            throw file.Fault(attribute, $"{name}=\"{attribute.Value}\" should be {expected.Message}");
        }
    }

    XAttribute? Find(string name)
    {
        known.Add(name);
        return element.Attribute(name);
    }
}
