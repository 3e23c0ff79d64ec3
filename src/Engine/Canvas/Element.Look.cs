using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Canvas;

// What can be seen of an element. Nothing here moves its neighbours.
public partial class Element
{
    // How it looked before a sequence first changed it, or nothing.
    ElementLook? lookAtFirst;

    /// <summary>The surface that the element's children stand on, or nothing.</summary>
    public BoxStyle? Box { get; set; }

    /// <summary>Whether the surface is pushed in. Buttons do that.</summary>
    public bool IsBoxPressed { get; set; }

    /// <summary>Colours the element itself, not its children; white leaves it as it is.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>How solid the element and everything in it is, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The point of the element about which scale and rotation turn: the pivot, unless another one is set.</summary>
    public Vector2? Origin { get; set; }

    /// <summary>Size of the picture about the origin.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>How much larger the element and everything in it is baked, so that a lasting scale leaves it sharp. A scale that only animates needs no such thing.</summary>
    public float Enlargement { get; set; } = 1;

    /// <summary>Turn about the origin in degrees, against the clock.</summary>
    public float Rotation { get; set; }

    /// <summary>How far the picture is moved from the element's place, in units. Sequences and transitions use it.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>How far the children are moved, in units, as when a pressed button takes its label along.</summary>
    public Vector2 ContentShift { get; set; }

    /// <summary>Cuts off what stands out of the element, this far inside its edges; nothing lets everything stand out.</summary>
    public Edges? Clip { get; set; }

    /// <summary>Whether it is drawn in front of the whole canvas, where nothing cuts it off, as while it flies from one list to another.</summary>
    public bool IsAloft { get; set; }

    /// <summary>The element's own rectangle in its own units.</summary>
    protected internal Rect Surface => new(0, 0, Frame.Width, Frame.Height);

    /// <summary>Leads from the element's units, counted from its lower left corner, to its parent's.</summary>
    public Matrix3x2 ToParent
    {
        get
        {
            var corner = new Vector2(Frame.Left, Frame.Bottom) + Shift + (Parent?.ContentShift ?? Vector2.Zero);
            if (Scale == Vector2.One && Rotation == 0)
                return Matrix3x2.CreateTranslation(corner);
            var origin = (Origin ?? Pivot) * Frame.Size;
            return Matrix3x2.CreateTranslation(-origin) * Matrix3x2.CreateScale(Scale)
                * Matrix3x2.CreateRotation(Rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(corner + origin);
        }
    }

    /// <summary>Leads from the element's units to the canvas's.</summary>
    public Matrix3x2 ToCanvas => Parent == null ? Matrix3x2.Identity : ToParent * Parent.ToCanvas;

    /// <summary>Where the element's pivot is on the canvas. Setting it moves the picture there; neighbours stay.</summary>
    public Vector2 CanvasPosition
    {
        get => Vector2.Transform(Pivot * Frame.Size, ToCanvas);
        set
        {
            if (Parent == null || !Matrix3x2.Invert(Parent.ToCanvas, out var toParent))
                return;
            Shift += Vector2.Transform(value, toParent) - Vector2.Transform(Pivot * Frame.Size, ToParent);
        }
    }

    /// <summary>Draws the element itself, behind its children.</summary>
    protected virtual void Paint(CanvasPainter painter)
    {
        if (Box != null)
            painter.Box(IsBoxPressed ? Box.Pressed : Box, Surface, Tint);
    }

    /// <summary>Has the element remember how it looks, before a sequence changes that for the first time.</summary>
    internal void KeepLook() => lookAtFirst ??= new ElementLook(Alpha, Scale, Rotation, Shift, Tint);

    /// <summary>Has everything in the element look as if no sequence had ever played there, for the next use.</summary>
    internal void Renew()
    {
        RenewBehaviours();
        RenewLook();
    }

    void RenewBehaviours()
    {
        foreach (var behaviour in behaviours)
            behaviour.OnRenewed();
        foreach (var child in children)
            child.RenewBehaviours();
    }

    // After all behaviours, because a sequence may reach any element of its view.
    void RenewLook()
    {
        if (lookAtFirst != null)
            (Alpha, Scale, Rotation, Shift, Tint) = lookAtFirst;
        foreach (var child in children)
            child.RenewLook();
    }

    internal void PaintAll(CanvasPainter painter)
    {
        if (!isShown || Alpha <= 0 || IsAloft && painter.PutOff(this))
            return;
        var (transform, alpha, clip, enlargement) = (painter.Transform, painter.Alpha, painter.Clip, painter.Enlargement);
        var toScreen = ToParent * transform;
        if (IsConfined && !Surface.Grown(Overhang).Under(toScreen).Meets(clip))
            return;
        painter.Transform = toScreen;
        painter.Alpha = alpha * Alpha;
        painter.Enlargement = enlargement * Enlargement;
        Paint(painter);
        if (Clip is { } edges)
            painter.ClipTo(Surface.Inside(edges));
        if (!painter.IsClippedAway)
            foreach (var child in children)
                child.PaintAll(painter);
        (painter.Transform, painter.Alpha, painter.Clip, painter.Enlargement) = (transform, alpha, clip, enlargement);
    }
}

/// <summary>All that sequences change of an element.</summary>
sealed record ElementLook(float Alpha, Vector2 Scale, float Rotation, Vector2 Shift, Colour Tint);
