using System.Numerics;
using Engine.Canvas;

namespace Game.UI.Scripts;

/// <summary>Tells of a press, its way and its end, and of a double tap. Every start is followed by exactly one drop or loss.
/// Between them the mouse is caught: the crosshair is the pointer then, and goes as far as the hand does.</summary>
public sealed class TouchZone : PointerBehaviour, ICanvasUpdate
{
    // Two clicks farther apart than this are no double tap: the player clicks from one enemy to the next.
    const float SamePlace = 24;

    // How closely the search for a free place looks, in units.
    const float SearchStep = 24;
    const int SearchDirections = 16;

    bool isHolding;
    float waitDoubleTouch;
    Vector2 previousPosition;
    Vector2 previousPress;

    public event Action? OnTouchStart;

    public event Action<Vector2>? OnTouchMove;

    /// <summary>The player has let go.</summary>
    public event Action? OnTouchDrop;

    /// <summary>The touch was taken away: something covers the zone, or the window has lost the focus.</summary>
    public event Action? OnTouchLost;

    public event Action<Vector2>? OnTouchDouble;

    /// <summary>Where the mouse is over the zone, up to a press, and nothing when it has left.</summary>
    public event Action<Vector2?>? OnTouchHover;

    /// <summary>Seconds in which a second press makes a double tap.</summary>
    public float DoubleTouchThreshold { get; set; } = 0.3f;

    /// <summary>Whether the crosshair is drawn at the mouse, so that its arrow would be one sign too many.</summary>
    public Func<bool>? IsCrosshairAtMouse { get; set; }

    protected override bool KeepsDrags => true;

    protected override bool CatchesMouse => true;

    protected override bool HidesMouse => IsHeld || IsCrosshairAtMouse?.Invoke() == true;

    public void Update(float seconds)
    {
        waitDoubleTouch = MathF.Max(waitDoubleTouch - seconds, 0);
        if (!IsHeld)
            Lose();
    }

    public void Lose() => End(OnTouchLost);

    /// <summary>Takes the mouse to a place, or to the nearest one where nothing stands in front of the zone. Without one it goes back to where it was pressed.</summary>
    public void TakeMouseTo(Vector2? goal)
    {
        var canvas = Element.Canvas!;
        var place = Vector2.Clamp(goal ?? previousPress, Vector2.Zero, canvas.FromScreen(canvas.ScreenSize));
        for (var away = 0f; away < canvas.Frame.Height; away += SearchStep)
            for (var turn = 0; turn < SearchDirections; turn++)
            {
                var (sine, cosine) = MathF.SinCos(turn * MathF.Tau / SearchDirections);
                var found = place + away * new Vector2(cosine, sine);
                if (canvas.FindAt(found) != Element)
                    continue;
                canvas.MouseGoal = found;
                return;
            }
    }

    protected override void OnPointerHover(PointerTouch touch) => OnTouchHover?.Invoke(touch.OnCanvas);

    protected override void OnPointerExit(PointerTouch touch) => OnTouchHover?.Invoke(null);

    protected override void OnPointerDown(PointerTouch touch)
    {
        (isHolding, previousPosition) = (true, touch.OnCanvas);
        OnTouchHover?.Invoke(touch.OnCanvas);
        OnTouchStart?.Invoke();

        var isDouble = waitDoubleTouch > 0 && Vector2.Distance(previousPress, touch.OnCanvas) <= SamePlace;
        (waitDoubleTouch, previousPress) = (isDouble ? 0 : DoubleTouchThreshold, touch.OnCanvas);
        if (isDouble)
            OnTouchDouble?.Invoke(touch.OnCanvas);
    }

    protected override void OnPointerDrag(PointerTouch touch)
    {
        if (isHolding)
            OnTouchMove?.Invoke(touch.OnCanvas - previousPosition);
        previousPosition = touch.OnCanvas;
    }

    protected override void OnPointerUp(PointerTouch touch) => End(OnTouchDrop);

    protected override void OnDisabled() => Lose();

    void End(Action? listeners)
    {
        if (!isHolding)
            return;
        isHolding = false;
        listeners?.Invoke();
    }
}
