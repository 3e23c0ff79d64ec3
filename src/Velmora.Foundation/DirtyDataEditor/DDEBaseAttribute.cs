namespace Velmora.DirtyDataEditor;

/// <summary>The class stands for several kinds of records. The first property of a record names its kind.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DDEBaseAttribute(string typeField) : Attribute
{
    /// <summary>The key of the property that names the kind.</summary>
    public string TypeField => typeField;
}
