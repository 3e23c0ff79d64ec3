using Engine.Canvas.Art;

namespace Engine.Canvas;

/// <summary>Letters in one or several lines. They get smaller where the box is too small for them.</summary>
/// <remarks>[i:Name] or &lt;sprite name=Name&gt; stands for a picture in the line; [c:name]...[/] colours a part.</remarks>
public sealed class Text(TextStyle style) : Element
{
    readonly TextLayout layout = new();
    readonly TextQuads quads = new();
    char[] content = [];
    int length;
    bool isRead;
    Vector2? fittedTo;

    /// <summary>What is written, with its marks.</summary>
    public ReadOnlySpan<char> Content => content.AsSpan(0, length);

    /// <summary>How the letters look.</summary>
    public TextStyle Style
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Change();
        }
    } = style;

    /// <summary>Where the lines stand in the box. From top to bottom they are always in its middle. Centred lines are about equally long.</summary>
    public TextAlign Align
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            fittedTo = null;
        }
    }

    /// <summary>Whether long lines go on in a new one.</summary>
    public bool Wraps
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Change();
        }
    }

    /// <summary>Width of the text in one line, in units.</summary>
    public float PreferredWidth => Break(float.PositiveInfinity).X;

    /// <summary>Writes something else.</summary>
    public void SetContent(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(Content))
            return;
        if (value.Length > content.Length)
            content = new char[value.Length * 2]; // counters get longer
        value.CopyTo(content);
        length = value.Length;
        Change();
    }

    /// <inheritdoc/>
    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = Break(Wraps ? room.X : float.PositiveInfinity);
        return size with { X = MathF.Min(size.X, room.X) }; // where there is too little room, the text gets smaller
    }

    /// <inheritdoc/>
    protected internal override bool Shows(string text) => Content.SequenceEqual(text);

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        if (length == 0)
            return;
        var place = Surface.Inside(Padding);
        if (fittedTo != place.Size)
        {
            Read();
            layout.Fit(place.Size, Wraps, evenLines: Align == TextAlign.Centre);
            fittedTo = place.Size;
            quads.Forget();
        }
        painter.Text(layout, quads, place, Align, Tint);
    }

    Vector2 Break(float room)
    {
        Read();
        layout.Break(room);
        fittedTo = null;
        return layout.Size;
    }

    void Read()
    {
        if (!isRead)
            layout.Read(Content, Style);
        isRead = true;
    }

    void Change()
    {
        isRead = false;
        fittedTo = null;
        InvalidateContent();
    }
}
