using Engine.Canvas.Pictures;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Lights the first pictures of a row. View files repeat key="{stars > $index ? star : star-empty}" instead.</summary>
public sealed class ImageGroupSpriteApplicator : Applicator
{
    /// <summary>The name of a lit picture.</summary>
    public string ActiveSprite { get; set; } = "";

    /// <summary>The name of any other one.</summary>
    public string InactiveSprite { get; set; } = "";

    /// <summary>How many are lit.</summary>
    public ViewVariableInt Source { get; set; } = null!;

    /// <summary>The row.</summary>
    public Picture[] Group { get; set; } = [];

    /// <inheritdoc/>
    public override void Apply()
    {
        var lit = Source.Value;
        for (var i = 0; i < Group.Length; i++)
            Group[i].Key = i < lit ? ActiveSprite : InactiveSprite;
    }
}
