namespace Velmora.DirtyDataEditor;

/// <summary>Reads the values of one type.</summary>
abstract class DirtyDataParserBase
{
    /// <summary>Reads a value and leaves what follows it.</summary>
    protected abstract object Parse(ref DirtyDataStringBuffer cursor);

    /// <summary>Turns a declared default, which can only be a constant, into a value of the type.</summary>
    public virtual object? CastValue(object? value) => value;

    /// <summary>Reads a value after which the text, the line or the list goes on as it should.</summary>
    public object ParseValue(ref DirtyDataStringBuffer cursor)
    {
        var value = Parse(ref cursor);
        cursor.SkipWhiteSpaces();
        return cursor.AtEnd || cursor.Next is ',' or '}' or ']' ? value : throw new DirtyDataParseException("Invalid property value");
    }
}
