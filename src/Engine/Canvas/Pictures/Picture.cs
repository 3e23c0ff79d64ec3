using Engine.Canvas.Art;

namespace Engine.Canvas.Pictures;

/// <summary>Shows a picture of the book, as large as it fits.</summary>
public sealed class Picture(PictureBook book) : Element
{
    /// <summary>What is shown, or nothing.</summary>
    public Artwork? Art { get; private set; }

    /// <summary>Whether the picture adds its light to what is behind it.</summary>
    public bool Glows { get; set; }

    /// <summary>Where the shown slice begins: 0 is above the middle, and it goes round with the clock to 1.</summary>
    public float From { get; set; }

    /// <summary>Where the shown slice ends.</summary>
    public float To { get; set; } = 1;

    /// <summary>Chooses the picture by its name; an empty name shows nothing.</summary>
    public ReadOnlySpan<char> Key
    {
        set
        {
            var art = value.IsEmpty ? null : book.Show(value);
            if (art == Art)
                return;
            Art = art;
            InvalidateContent();
        }
    }

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        if (Art is not { Proportion: > 0 } art)
            return base.MeasureContent(room);
        var width = MathF.Min(room.X, room.Y * art.Proportion);
        return new Vector2(width, width / art.Proportion);
    }

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        if (Art != null)
            painter.Picture(Art, Surface, Tint, Glows, From, To);
    }
}
