using Engine.Canvas;

namespace Engine.Widgets.Layout;

// Makes an element a sheet that follows the finger up and down, and goes to the nearest place when let go: open, collapsed or away.
sealed class Sheet(Action onAway) : PointerBehaviour, ICanvasUpdate
{
    // The strip above the content by which the sheet is held.
    internal const float HandleHeight = 60;

    // The seconds in which most of the way is done.
    const float GlideTime = 0.07f;

    float goal;
    float grabbedAt;
    bool isAway;

    internal float CollapsedHeight
    {
        get;
        set
        {
            if (field == value)
                return;
            (field, goal, isAway) = (value, value, false);
        }
    }

    protected internal override bool KeepsDrags => true;

    float Height
    {
        get => Element.Height.Units;
        set => Element.Height = value;
    }

    float FullHeight => Element.Parent!.Frame.Height;

    public void Update(float seconds)
    {
        if (IsHeld || Height == goal)
            return;
        Height = MathF.Abs(goal - Height) < 1 ? goal : goal + (Height - goal) * MathF.Exp(-seconds / GlideTime);
        if (Height > 0 || isAway)
            return;
        isAway = true;
        onAway();
    }

    protected override void OnAdded() => Height = 0;

    protected override void OnPointerDown(PointerTouch touch) => grabbedAt = touch.OnCanvas.Y - Height;

    protected override void OnPointerDrag(PointerTouch touch) => Height = Math.Clamp(touch.OnCanvas.Y - grabbedAt, 0, FullHeight);

    protected override void OnPointerUp(PointerTouch touch)
    {
        if (Height < CollapsedHeight / 2)
            goal = 0;
        else
            goal = Height < (CollapsedHeight + FullHeight) / 2 ? CollapsedHeight : FullHeight;
    }
}
