/*
 * Turns a value into JSON by recursion. The public method makes the builder, the private Write
 * picks a form by the runtime type, and maps and lists call it again for what they hold. The
 * recursion ends only at plain values, so a collection must not contain itself.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Velmora.Diagnostics;

/// <summary>Writes analytics parameters as JSON in the spacing that the reports have always had: { "key": "value", "other": 1 }.</summary>
static class JsonText
{
    public static string Write(object? value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    static void Write(StringBuilder text, object? value)
    {
        // The order matters: strings and maps are IEnumerable too, and below the list case they
        // would be written item by item. Only maps with object values match the map case; a
        // Dictionary<string, int> is taken as a list.
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            case string words:
                WriteText(text, words);
                break;
            case IEnumerable<KeyValuePair<string, object?>> map:
                WriteMap(text, map);
                break;
            case IEnumerable list:
                WriteList(text, list);
                break;
            // Enums are IFormattable but must not stand bare, so they go on to the default case:
            // DayOfWeek.Monday becomes "Monday" in quotes.
            case IFormattable number and not Enum:
                text.Append(number.ToString(null, CultureInfo.InvariantCulture));
                break;
            default:
                WriteText(text, value.ToString() ?? "");
                break;
        }
    }

    static void WriteMap(StringBuilder text, IEnumerable<KeyValuePair<string, object?>> map)
    {
        text.Append("{ ");
        // Empty before the first entry only, so no comma leads or trails.
        var separator = "";
        foreach (var (key, value) in map)
        {
            text.Append(separator);
            WriteText(text, key);
            text.Append(": ");
            Write(text, value);
            separator = ", ";
        }
        text.Append(" }");
    }

    static void WriteList(StringBuilder text, IEnumerable list)
    {
        text.Append("[ ");
        var separator = "";
        foreach (var value in list)
        {
            text.Append(separator);
            Write(text, value);
            separator = ", ";
        }
        text.Append(" ]");
    }

    static void WriteText(StringBuilder text, string words)
    {
        text.Append('"');
        foreach (var letter in words)
            _ = letter switch
            {
                '"' or '\\' => text.Append('\\').Append(letter),
                '\b' => text.Append("\\b"),
                '\f' => text.Append("\\f"),
                '\n' => text.Append("\\n"),
                '\r' => text.Append("\\r"),
                '\t' => text.Append("\\t"),
                < ' ' => text.Append("\\u").Append(((int)letter).ToString("x4", CultureInfo.InvariantCulture)),
                _ => text.Append(letter),
            };
        text.Append('"');
    }
}
