namespace Velmora.DirtyDataEditor;

/// <summary>The class is one of the kinds that its base class stands for.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class DDEImplAttribute(Type baseType, string typeFieldValue) : Attribute
{
    /// <summary>The class that stands for all kinds.</summary>
    public Type BaseType => baseType;

    /// <summary>The name of the kind in the table.</summary>
    public string TypeFieldValue => typeFieldValue;
}
