namespace Velmora.DirtyDataEditor;

/// <summary>The class is a record that tables can hold.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class DDEObjectAttribute : Attribute;
