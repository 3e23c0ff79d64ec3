namespace Velmora.DirtyDataEditor;

/// <summary>Reads the quoted name or number of an enumeration's member, or several names with commas between them.</summary>
sealed class EnumParser(Type type) : DirtyDataParserBase
{
    protected override object Parse(ref DirtyDataStringBuffer cursor) => Enum.Parse(type, DirtyDataPrimitivesParsers.ParseString(ref cursor));

    public override object? CastValue(object? value) => value == null ? null : Enum.ToObject(type, value);
}
