/*
 * Reads a record in braces by matching each key to a property of its definition and letting
 * DirtyDataRecord read the value. For a polymorphic class, ReadKind first swaps the base
 * definition for that of the class named in the record.
 */
namespace Velmora.DirtyDataEditor;

/// <summary>Reads records that stand inside a value: {type: "item", item: "medkit"}.</summary>
sealed class RecordParser(Type type) : DirtyDataParserBase
{
    protected override object Parse(ref DirtyDataStringBuffer cursor)
    {
        var definition = DirtyDataTypeDefinition.Get(type);
        cursor.ReadChar('{');
        // ReadKind gets a copy of the cursor, so this one stays behind the brace and the loop
        // reads the type field again as an ordinary property.
        if (definition.PolymorphicField != null)
            definition = ReadKind(cursor, definition);

        var record = new DirtyDataRecord(definition);
        while (!cursor.ReadEnd('}'))
        {
            var key = cursor.ReadKey();
            record.ReadProperty(definition.Find(key) ?? throw definition.UnknownProperty(key), ref cursor);
            cursor.ReadComma('}');
        }
        var missing = record.Complete();
        // Only the first missing property is reported.
        return missing.Count == 0 ? record.Value : throw definition.MissingProperty(missing[0]);
    }

    // Looks ahead at the first property, which says of what class the record is.
    static DirtyDataTypeDefinition ReadKind(DirtyDataStringBuffer cursor, DirtyDataTypeDefinition definition)
    {
        var field = definition.PolymorphicField;
        if (cursor.ReadEnd('}'))
            throw new DirtyDataParseException($"'{field}' property must be set for polymorphic '{definition.Name}'", field!);
        var key = cursor.ReadKey();
        // Looks in the base class, so a key that only a derived class declares ends here as
        // unknown.
        if (definition.Find(key) == null)
            throw definition.UnknownProperty(key);
        if (!key.SequenceEqual(field))
            throw new DirtyDataParseException($"Property '{field}' must be first in '{definition.Name}'", field!);
        return definition.GetKind(DirtyDataPrimitivesParsers.ParseString(ref cursor));
    }
}
