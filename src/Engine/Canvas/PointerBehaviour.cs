namespace Engine.Canvas;

/// <summary>A behaviour that is told when its element is touched, in the order enter, down, drag, up, click, exit.</summary>
/// <remarks>When the touch is taken away (the element goes, refuses touches, or a scroll takes over) the only thing that follows is one exit.</remarks>
public abstract class PointerBehaviour : ElementBehaviour
{
    PointerTouch last;

    /// <summary>Whether a finger is on the element, or the mouse over it.</summary>
    public bool IsTouched { get; private set; }

    /// <summary>Whether the element was pressed and the finger is still on the screen, be it beside the element.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Whether the finger's way matters here, as on a slider. No scroll around it takes over then.</summary>
    protected internal virtual bool KeepsDrags => false;

    /// <summary>Whether the mouse's arrow is hidden while it is over the element or holds it.</summary>
    protected internal virtual bool HidesMouse => false;

    /// <summary>Whether the mouse may go past the edges of the screen while it holds the element.</summary>
    protected internal virtual bool CatchesMouse => false;

    /// <summary>A finger, or the mouse, came onto the element.</summary>
    protected virtual void OnPointerEnter(PointerTouch touch) { }

    /// <summary>The finger or the mouse left the element or the screen, or was taken away.</summary>
    protected virtual void OnPointerExit(PointerTouch touch) { }

    /// <summary>The mouse is over the element, and nothing is pressed. Told at each of its moves.</summary>
    protected virtual void OnPointerHover(PointerTouch touch) { }

    /// <summary>The element was pressed.</summary>
    protected virtual void OnPointerDown(PointerTouch touch) { }

    /// <summary>The finger that pressed it moved, also beside the element.</summary>
    protected virtual void OnPointerDrag(PointerTouch touch) { }

    /// <summary>The finger that pressed it left the screen, also beside the element.</summary>
    protected virtual void OnPointerUp(PointerTouch touch) { }

    /// <summary>The element was pressed, and the finger was let go on it.</summary>
    protected virtual void OnPointerClick(PointerTouch touch) { }

    internal void Enter(Vector2 place)
    {
        if (IsTouched || !IsLive)
            return;
        IsTouched = true;
        OnPointerEnter(At(place));
    }

    internal void Leave(Vector2 place)
    {
        if (!IsTouched)
            return;
        IsTouched = false;
        OnPointerExit(At(place));
    }

    internal void Hover(Vector2 place)
    {
        if (IsTouched)
            OnPointerHover(At(place));
    }

    internal void Press(Vector2 place)
    {
        if (!IsTouched)
            return;
        IsHeld = true;
        OnPointerDown(At(place));
    }

    internal void Drag(Vector2 place, bool isInside)
    {
        if (IsHeld && isInside)
            Enter(place);
        else if (IsHeld)
            Leave(place);
        if (IsHeld)
            OnPointerDrag(At(place));
    }

    internal void Release(Vector2 place, bool isInside)
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        OnPointerUp(At(place));
        if (IsTouched && isInside)
            OnPointerClick(At(place));
    }

    /// <summary>Takes the touch away. The element may be gone already.</summary>
    internal void Cancel()
    {
        IsHeld = false;
        if (!IsTouched)
            return;
        IsTouched = false;
        OnPointerExit(last);
    }

    PointerTouch At(Vector2 place) => last = new PointerTouch(place, Element.FromCanvas(place));
}
