using System.Globalization;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding;

/// <summary>Texts of the player's language, and variables in them.</summary>
public static class ViewText
{
    /// <summary>Gives the text to a localization key. Without it views show the keys. What it reads is followed, so texts change with the language.</summary>
    public static Func<TextBuilder, string>? Localize { get; set; }

    /// <summary>Tells how the player's language writes numbers. Without it they have a point. What it reads is followed, too.</summary>
    public static Func<NumberFormatInfo>? Numbers { get; set; }

    /// <summary>Writes a text and puts variables in place of their names, as in "Level {lvl}" or "{ratio:0%}". A name that no context offers stays as it is.</summary>
    public static void Format(ReadOnlySpan<char> text, IReadOnlyList<ViewContext> contexts, TextBuilder result) =>
        Format(text, contexts, [], null, result);

    // Numbered places such as {0} take the values that the view file gives along with a key.
    internal static void Format(ReadOnlySpan<char> text, IReadOnlyList<ViewContext> contexts, Template[] values, LiveView? view, TextBuilder result)
    {
        while (text.IndexOf('{') is var open and >= 0 && text[open..].IndexOf('}') is var length and > 0)
        {
            result.Append(text[..open]);
            var place = text.Slice(open + 1, length - 1);
            if (int.TryParse(place, out var number) && number >= 0 && number < values.Length)
                values[number].AppendTo(result, view!);
            else if (!TryAppendVariable(place, contexts, result))
                result.Append(text.Slice(open, length + 1));
            text = text[(open + length + 1)..];
        }
        result.Append(text);
    }

    static bool TryAppendVariable(ReadOnlySpan<char> place, IReadOnlyList<ViewContext> contexts, TextBuilder result)
    {
        var colon = place.IndexOf(':');
        var name = colon < 0 ? place : place[..colon];
        for (var i = 0; i < contexts.Count; i++)
            if (contexts[i].FindVariable<ViewVariable>(name) is { } variable)
            {
                variable.AppendValueTo(result, colon < 0 ? default : place[(colon + 1)..]);
                return true;
            }
        return false;
    }
}
