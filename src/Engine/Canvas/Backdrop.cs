using Engine.Canvas.Art;

namespace Engine.Canvas;

/// <summary>Covers the whole window behind its children, wherever it stands and however wide the window is, and stops touches there.</summary>
public sealed class Backdrop : Element
{
    /// <summary>A backdrop without a look.</summary>
    public Backdrop()
    {
        CatchesTouches = true;
        IsFree = true;
    }

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        if (Box == null || Canvas == null)
            return;
        // Pages that slide or grow don't take it along, because the window's edge would show.
        var transform = painter.Transform;
        painter.Transform = Matrix3x2.CreateScale(Canvas.PixelsPerUnit);
        painter.Box(Box, Canvas.Frame, Tint);
        painter.Transform = transform;
    }

    private protected override bool Covers(Vector2 point) => true;
}
