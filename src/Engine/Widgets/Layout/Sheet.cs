using Engine.Canvas;

namespace Engine.Widgets.Layout;

// Makes an element a sheet that follows the finger up and down, and goes to the nearest place when let go: open, collapsed or away.
sealed class Sheet(Action onAway) : PointerBehaviour, ICanvasUpdate
{
    // The strip above the content by which the sheet is held.
    internal const float HandleHeight = 60;

    // The seconds in which most of the way is done.
    const float GlideTime = 0.07f;

    float collapsedHeight;
    float goal;
    float grabbedAt;
    bool isAway;

    protected internal override bool KeepsDrags => true;

    float Height
    {
        get => Element.Height.Units;
        set => Element.Height = value;
    }

    float FullHeight => Element.Parent!.Frame.Height;

    public void Update(float seconds)
    {
        if (IsHeld || isAway)
            return;
        Height = MathF.Abs(goal - Height) < 1 ? goal : goal + (Height - goal) * MathF.Exp(-seconds / GlideTime);
        if (Height > 0 || goal > 0)
            return;
        isAway = true;
        onAway();
    }

    // Comes up from the lower edge.
    internal void Rise(float collapsedHeight)
    {
        this.collapsedHeight = collapsedHeight;
        (Height, goal, isAway) = (0, collapsedHeight, false);
    }

    protected override void OnPointerDown(PointerTouch touch) => grabbedAt = touch.OnCanvas.Y - Height;

    protected override void OnPointerDrag(PointerTouch touch) => Height = Math.Clamp(touch.OnCanvas.Y - grabbedAt, 0, FullHeight);

    protected override void OnPointerUp(PointerTouch touch)
    {
        if (Height < collapsedHeight / 2)
            goal = 0;
        else
            goal = Height < (collapsedHeight + FullHeight) / 2 ? collapsedHeight : FullHeight;
    }
}
