using System.Numerics;
using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Makes an element a part of another one's size, but never smaller than it may get.
/// Without a least size, size="{percent(part)}% 54" does the same.</summary>
public sealed class RectTransformDeltaSizeApplicator : Applicator
{
    /// <summary>What is measured: the element of the binding, unless another one is named.</summary>
    public Element TargetParent { get; set; } = null!;

    /// <summary>What changes its size.</summary>
    public Element Target { get; set; } = null!;

    /// <summary>The part, from 0 to 1.</summary>
    public ViewVariableFloat Source { get; set; } = null!;

    /// <summary>Whether the width changes.</summary>
    public bool ScaleWidth { get; set; }

    /// <summary>Whether the height changes.</summary>
    public bool ScaleHeight { get; set; }

    /// <summary>The least width and height.</summary>
    public Vector2 MinDeltaSize { get; set; }

    /// <inheritdoc/>
    public override void Apply() => UpdateSize();

    /// <inheritdoc/>
    protected override void OnResized() => UpdateSize();

    void UpdateSize()
    {
        var size = Vector2.Max(MinDeltaSize, Source.Value * TargetParent.Frame.Size);
        if (ScaleWidth)
            Target.Width = size.X;
        if (ScaleHeight)
            Target.Height = size.Y;
    }
}
