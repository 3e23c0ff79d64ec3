namespace Velmora.DirtyDataEditor;

/// <summary>The field is read from the table under a key. Without a default the table must give it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DDEAttribute : Attribute
{
    /// <summary>A field that every record must give.</summary>
    public DDEAttribute(string key) => Key = key;

    /// <summary>A field that a record may leave out.</summary>
    public DDEAttribute(string key, object? defaultValue) : this(key)
    {
        HasDefaultValue = true;
        DefaultValue = defaultValue;
    }

    /// <summary>The name of the field in the table.</summary>
    public string Key { get; }

    /// <summary>Whether a record may leave the field out.</summary>
    public bool HasDefaultValue { get; }

    /// <summary>What the field holds when a record leaves it out.</summary>
    public object? DefaultValue { get; }
}
