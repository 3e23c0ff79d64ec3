/*
 * Splits an attribute's value at spaces and hands the words out as typed values, in the order the
 * caller asks for them. Each read goes through Next, which moves a shared position forward. A
 * missing or unreadable word ends in a fault that names the attribute. Callers finish with
 * CheckEnd if leftover words are to be refused.
 */
using System.Globalization;
using System.Xml.Linq;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>The words of an attribute, read one after the other.</summary>
sealed class ThemeValue(AssetFile file, XAttribute attribute)
{
    readonly string[] words = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    /// <summary>
    /// Index of the next unread word, from 0 to words.Length; a blank attribute is at its end at
    /// once.
    /// </summary>
    int next;

    public bool IsAtEnd => next == words.Length;

    /// <summary>The colour that was read last, again.</summary>
    public Colour Last { get; private set; }

    public float Number() => float.TryParse(Next("a number"), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw Wrong("a number");

    public bool Flag() => bool.TryParse(Next("true or false"), out var flag) ? flag : throw Wrong("true or false");

    public T Choice<T>() where T : struct, Enum
    {
        var expected = "one of " + string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant();
        return Enum.TryParse<T>(Next(expected), ignoreCase: true, out var choice) ? choice : throw Wrong(expected);
    }

    public Colour Colour()
    {
        try
        {
            // Last changes only when parsing succeeds.
            return Last = Drawing.Colour.Parse(Next("a colour"));
        }
        catch (FormatException exception)
        {
            throw file.Fault(attribute, $"{attribute.Name.LocalName}: {exception.Message}");
        }
    }

    /// <summary>All colours up to the end, at least one.</summary>
    public Colour[] Colours()
    {
        // The first read is unconditional, so an empty rest faults instead of giving an empty
        // array.
        var colours = new List<Colour> { Colour() };
        while (!IsAtEnd)
            colours.Add(Colour());
        return [.. colours];
    }

    public void CheckEnd()
    {
        if (!IsAtEnd)
            throw file.Fault(attribute, $"{attribute.Name.LocalName}: '{words[next]}' is too much");
    }

    string Next(string expected) => IsAtEnd ? throw file.Fault(attribute, $"{attribute.Name.LocalName}: {expected} is missing") : words[next++];

    /// <summary>
    /// Only valid after Next, which has already stepped past the bad word: hence next - 1.
    /// </summary>
    ContentException Wrong(string expected) => file.Fault(attribute, $"{attribute.Name.LocalName}: '{words[next - 1]}' is not {expected}");
}
