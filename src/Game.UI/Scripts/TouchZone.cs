using System.Numerics;
using Engine.Canvas;

namespace Game.UI.Scripts;

/// Tells of a press, its way and its end, and of a double tap. Every start is followed by exactly one drop or loss.
public sealed class TouchZone : PointerBehaviour, ICanvasUpdate
{
    bool isHolding;
    float waitDoubleTouch;
    Vector2 previousPosition;

    public event Action? OnTouchStart;

    public event Action<Vector2>? OnTouchMove;

    /// The player has let go.
    public event Action? OnTouchDrop;

    /// The touch was taken away: something covers the zone, or the window has lost the focus.
    public event Action? OnTouchLost;

    public event Action<Vector2>? OnTouchDouble;

    /// Seconds in which a second press makes a double tap.
    public float DoubleTouchThreshold { get; set; } = 0.3f;

    protected override bool KeepsDrags => true;

    // The crosshair is the pointer then, and two of them would confuse.
    protected override bool HidesMouse => true;

    public void Update(float seconds)
    {
        waitDoubleTouch = MathF.Max(waitDoubleTouch - seconds, 0);
        if (!IsHeld)
            Lose();
    }

    public void Lose() => End(OnTouchLost);

    protected override void OnPointerDown(PointerTouch touch)
    {
        (isHolding, previousPosition) = (true, touch.OnCanvas);
        OnTouchStart?.Invoke();

        var isDouble = waitDoubleTouch > 0;
        waitDoubleTouch = isDouble ? 0 : DoubleTouchThreshold;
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
