namespace Velmora.DirtyDataEditor;

/// <summary>Reads the quoted name or number of an enumeration's member, or several names with commas between them.</summary>
sealed class EnumParser(Type type) : DirtyDataParserBase
{
    protected override object Parse(ref DirtyDataStringBuffer cursor)
    {
        var text = DirtyDataPrimitivesParsers.ParseString(ref cursor);
        return Enum.TryParse(type, text, out var value) ? value : throw new DirtyDataParseException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
    }

    public override object? CastValue(object? value) => value == null ? null : Enum.ToObject(type, value);
}
