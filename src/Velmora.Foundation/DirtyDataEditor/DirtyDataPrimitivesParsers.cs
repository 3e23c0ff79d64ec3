/*
 * Moves the cursor over one plain value and converts the characters it passed. Numbers are scanned
 * first and only then handed to TryParse, so the cursor stops behind the number and whatever
 * follows is left to the caller. DirtyDataParserBase.ParseValue then checks that a comma, a
 * closing bracket or the end comes next; thus 5.5 for an int is read as 5 and refused at the
 * point.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Velmora.DirtyDataEditor;

/// <summary>Reads the values that have no parts: texts, numbers, "true" and "false".</summary>
static class DirtyDataPrimitivesParsers
{
    /// <summary>
    /// Shared by all calls, so ParseString clears it before use and texts must be read on one
    /// thread at a time.
    /// </summary>
    static readonly StringBuilder builder = new();

    public static string ParseString(ref DirtyDataStringBuffer cursor)
    {
        cursor.ReadChar('"');
        builder.Clear();
        while (!cursor.AtEnd)
        {
            // In "a\"b" the first pass appends a, AppendEscaped adds the quote, and the second
            // pass appends b and stops at the closing quote.
            builder.Append(cursor.Read(cursor.Rest.IndexOfAny('"', '\\')));
            if (cursor.AtEnd || cursor.ReadAnyChar() == '"')
                break;
            AppendEscaped(ref cursor);
        }
        return builder.ToString();
    }

    static void AppendEscaped(ref DirtyDataStringBuffer cursor)
    {
        if (cursor.AtEnd)
            throw new DirtyDataParseException(@"Invalid \ symbol at end");
        var character = cursor.ReadAnyChar();
        _ = character switch
        {
            '"' or '\\' or '/' => builder.Append(character),
            'b' => builder.Append('\b'),
            'f' => builder.Append('\f'),
            'n' => builder.Append('\n'),
            'r' => builder.Append('\r'),
            't' => builder.Append('\t'),
            'u' => builder.Append(ParseCode(ref cursor)),
            _ => builder,
        };
    }

    static char ParseCode(ref DirtyDataStringBuffer cursor)
    {
        var digits = cursor.Read(Math.Min(4, cursor.Rest.Length));
        return digits.Length == 4 && ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code)
            ? (char)code
            : throw new DirtyDataParseException(@"Invalid \u escaped symbol");
    }

    public static bool ParseBool(ref DirtyDataStringBuffer cursor)
    {
        var value = cursor.Next == 't';
        cursor.ReadString(value ? "true" : "false");
        return value;
    }

    public static T ParseInteger<T>(ref DirtyDataStringBuffer cursor) where T : IBinaryInteger<T>, IMinMaxValue<T>
    {
        var start = cursor;
        ReadSign(ref cursor);
        ReadDigits(ref cursor);
        // TryParse refuses both a missing number and one out of range, such as 3000000000 for an
        // int.
        return T.TryParse(start.UpTo(cursor), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Unexpected(start, $"a whole number from {T.MinValue} to {T.MaxValue}");
    }

    public static T ParseNumber<T>(ref DirtyDataStringBuffer cursor) where T : INumber<T>, IMinMaxValue<T>
    {
        var start = cursor;
        ReadSign(ref cursor);
        ReadDigits(ref cursor);
        if (cursor.Next == '.')
        {
            cursor.ReadChar('.');
            ReadDigits(ref cursor);
        }
        if (cursor.Next == 'E')
        {
            cursor.ReadChar('E');
            // An exponent needs its sign: 1E+5 is read, 1E5 is a fault.
            cursor.ReadChar(cursor.Next == '+' ? '+' : '-');
            ReadDigits(ref cursor);
        }
        // Too large a double parses as infinity rather than failing, so IsFinite is what refuses
        // 1E+400.
        return T.TryParse(start.UpTo(cursor), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && T.IsFinite(value)
            ? value
            : throw Unexpected(start, $"a number from {T.MinValue} to {T.MaxValue}");
    }

    static void ReadSign(ref DirtyDataStringBuffer cursor)
    {
        if (cursor.Next == '-')
            cursor.ReadChar('-');
    }

    static void ReadDigits(ref DirtyDataStringBuffer cursor) => cursor.Read(cursor.Rest.IndexOfAnyExceptInRange('0', '9'));

    /// <summary>
    /// The start is a copy, so reading the faulty word for the message doesn't move the caller's
    /// cursor.
    /// </summary>
    static DirtyDataParseException Unexpected(DirtyDataStringBuffer start, string expected) =>
        new($"Expected {expected} but found '{start.Read(start.Rest.IndexOfAny(" \t\r\n,]}"))}'");
}
