namespace Game.Domain.Definitions;

/// <summary>A column holds the address of a file under content/, with this label: "prefabs", "scenes" or "ui".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetOfAttribute(string label) : Attribute
{
    public string Label => label;
}
