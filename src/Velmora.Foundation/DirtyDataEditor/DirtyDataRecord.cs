/*
 * Builds one record object field by field. ReadProperty sets a field and marks it as given;
 * Complete, called after the last property, uses the marks to find the fields that still need a
 * default or are missing.
 */
namespace Velmora.DirtyDataEditor;

/// <summary>A record that is being read.</summary>
sealed class DirtyDataRecord(DirtyDataTypeDefinition definition)
{
    readonly bool[] given = new bool[definition.Properties.Length];

    public DirtyDataTypeDefinition Definition => definition;

    public object Value { get; } = DirtyDataTypeActivator.CreateInstance(definition.Type);

    public void ReadProperty(DirtyDataPropertyDefinition property, ref DirtyDataStringBuffer cursor)
    {
        // Marked before reading, so that a property with a faulty value isn't reported as missing
        // too.
        given[property.Index] = true;
        try
        {
            property.SetValue(Value, property.Parser.ParseValue(ref cursor));
        }
        catch (Exception exception)
        {
            // Other exceptions, such as a FormatException from decimal.Parse, are wrapped as well,
            // because DirtyDataParser reports only this type.
            throw new DirtyDataParseException($"Failed to parse '{property}' property of '{definition.Name}': {exception.Message}", property.Key, exception);
        }
    }

    /// <summary>Gives the properties that the text left out their defaults and returns those that have none.</summary>
    public List<DirtyDataPropertyDefinition> Complete()
    {
        var missing = new List<DirtyDataPropertyDefinition>();
        foreach (var property in definition.Properties)
        {
            if (given[property.Index])
                continue;
            if (property.IsOptional)
                property.SetDefault(Value);
            else
                missing.Add(property);
        }
        return missing;
    }
}
