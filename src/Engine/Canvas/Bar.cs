using Engine.Canvas.Art;

namespace Engine.Canvas;

/// <summary>A track that is filled from the left as far as a value goes.</summary>
public sealed class Bar : Element
{
    /// <summary>How full it is, from 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>How the filled part looks.</summary>
    public BoxStyle? Fill { get; set; }

    /// <summary>Room between the edge of the track and the filled part.</summary>
    public float Inset { get; set; } = 4;

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        if (Fill == null || !(Value > 0))
            return;
        var place = Surface.Inside(new Edges(Inset));
        // Even a little shows both round ends.
        var width = MathF.Max(place.Width * MathF.Min(Value, 1), MathF.Min(place.Height, place.Width));
        painter.Box(Fill, place with { Width = width }, Tint);
    }
}
