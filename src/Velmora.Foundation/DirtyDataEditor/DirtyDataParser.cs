using Engine.Assets;
using Engine.Hosting;

namespace Velmora.DirtyDataEditor;

/// <summary>Reads definition tables. A row with a fault is reported and left out, so that the game starts all the same.</summary>
public static class DirtyDataParser
{
    /// <summary>Every fault found in a table so far. The log has them too.</summary>
    public static List<DirtyDataError> Errors { get; } = [];

    /// <summary>Reads a text that is one value. A fault in a file is told with its place there.</summary>
    public static T Parse<T>(string text, string path = "")
    {
        var cursor = new DirtyDataStringBuffer(text, path);
        SkipHeader(ref cursor);
        try
        {
            return (T)DirtyDataParsers.Get(typeof(T)).ParseValue(ref cursor);
        }
        catch (DirtyDataParseException fault) when (path != "")
        {
            throw new ContentException(new DirtyDataError(path, cursor.Line, fault.Key, fault.Message).ToString());
        }
    }

    /// <summary>Reads the rows of a table.</summary>
    public static List<T> ParseList<T>(string text, string path = "")
    {
        var list = new List<T>();
        ParseListAppend(list, text, path);
        return list;
    }

    /// <summary>Adds the rows of a table to a list.</summary>
    public static void ParseListAppend<T>(List<T> list, string text, string path = "") => ParseRows(typeof(T), text, path, row => list.Add((T)row));

    /// <summary>Hands over the rows of a table one by one. To refuse a row, the callback throws a <see cref="DirtyDataParseException"/>.</summary>
    internal static void ParseRows(Type type, string text, string path, Action<object> add)
    {
        var cursor = new DirtyDataStringBuffer(text, path);
        SkipHeader(ref cursor);
        try
        {
            if (cursor.Next == '-')
                ParseDocuments(ref cursor, type, add);
            else if (!cursor.AtEnd)
                ParseBrackets(ref cursor, type, add);
        }
        catch (DirtyDataParseException fault)
        {
            Report(cursor, fault);
        }
    }

    // Comments before the first row tell what the table is.
    static void SkipHeader(ref DirtyDataStringBuffer cursor)
    {
        cursor.SkipWhiteSpaces();
        while (cursor.Next == '#')
        {
            cursor.ReadLine();
            cursor.SkipWhiteSpaces();
        }
    }

    static void ParseDocuments(ref DirtyDataStringBuffer cursor, Type type, Action<object> add)
    {
        var definition = DirtyDataTypeDefinition.Get(type);
        if (definition.PolymorphicField != null)
            throw new DirtyDataParseException($"Yaml must not contains root level polymorphic types '{definition.Name}'");
        while (!cursor.AtEnd)
        {
            var start = cursor;
            var record = new DirtyDataRecord(definition);
            var isSound = ParseLines(ref cursor, record);
            foreach (var property in record.Complete())
            {
                Report(start, definition.MissingProperty(property));
                isSound = false;
            }
            if (isSound)
                Add(start, add, record.Value);
        }
    }

    // Goes on after a fault, so that an author hears of all of them at once.
    static bool ParseLines(ref DirtyDataStringBuffer cursor, DirtyDataRecord record)
    {
        var isSound = true;
        do
        {
            var line = cursor.ReadLine();
            try
            {
                ParseLine(ref line, record);
            }
            catch (DirtyDataParseException fault)
            {
                Report(line, fault);
                isSound = false;
            }
        }
        while (!cursor.AtEnd && cursor.Next != '-');
        return isSound;
    }

    static void ParseLine(ref DirtyDataStringBuffer line, DirtyDataRecord record)
    {
        // A line of dashes begins the row; the rest of it is free.
        if (line.Next == '-')
        {
            line.ReadString("---");
            return;
        }
        line.SkipWhiteSpaces();
        var key = line.ReadBareKey();
        if (line.AtEnd || line.Next == '#')
            return;
        line.ReadChar(':', key);
        line.SkipWhiteSpaces();
        if (record.Definition.Find(key) is { } property)
            record.ReadProperty(property, ref line);
        else // does no harm, so the row stays
            Report(line, record.Definition.UnknownProperty(key));
    }

    static void ParseBrackets(ref DirtyDataStringBuffer cursor, Type type, Action<object> add)
    {
        var parser = DirtyDataParsers.Get(type);
        cursor.ReadChar('[');
        while (!cursor.ReadEnd(']'))
        {
            var start = cursor;
            try
            {
                Add(start, add, parser.ParseValue(ref cursor));
            }
            catch (DirtyDataParseException fault)
            {
                Report(cursor, fault);
                cursor = start;
                cursor.SkipValue();
            }
            cursor.ReadComma(']');
        }
    }

    static void Add(in DirtyDataStringBuffer place, Action<object> add, object row)
    {
        try
        {
            add(row);
        }
        catch (DirtyDataParseException fault)
        {
            Report(place, fault);
        }
    }

    static void Report(in DirtyDataStringBuffer place, DirtyDataParseException fault)
    {
        var error = new DirtyDataError(place.Path, place.Line, fault.Key, fault.Message);
        Errors.Add(error);
        Log.Error(error.ToString());
    }
}
