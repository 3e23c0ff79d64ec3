using Engine.Scenes;

namespace Engine.Figures;

/// <summary>Paints all scenery of its object and below it anew: another evening, another season, the same street.</summary>
public sealed class Palette : Component
{
    /// <summary>Other colours for names of the recipes: "plaster=#C8A0B0 cloth=teal".</summary>
    public string Colours { get; set; } = "";
}
