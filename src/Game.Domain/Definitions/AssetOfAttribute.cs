namespace Game.Domain.Definitions;

/// A column holds the address of a file under content/, with this label: "prefabs", "scenes" or "ui".
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetOfAttribute(string label) : Attribute
{
    public string Label => label;
}
