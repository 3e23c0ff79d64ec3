using Engine.Canvas;

namespace Game.UI.Scripts;

/// <summary>Nothing in this game uses it. Tells one tap from two. A single one is reported when no second one has followed in time.</summary>
public sealed class ButtonDoubleInput : PointerBehaviour, ICanvasUpdate
{
    float delay;
    bool isWaitDouble;
    bool hold;

    public Action? OnButtonClick { get; set; }

    public Action? OnButtonDouble { get; set; }

    /// <summary>Seconds in which the second tap counts.</summary>
    public float WaitDoubleDelay { get; set; } = 1;

    public void Update(float seconds)
    {
        if (!isWaitDouble)
            return;
        delay -= seconds;
        if (delay > 0)
            return;
        isWaitDouble = false;
        if (!hold)
            OnButtonClick?.Invoke();
    }

    protected override void OnPointerDown(PointerTouch touch)
    {
        hold = true;
        isWaitDouble = !isWaitDouble;
        if (isWaitDouble)
            delay = WaitDoubleDelay;
        else
            OnButtonDouble?.Invoke();
    }

    // A touch that became a scroll never comes here, so it is no tap.
    protected override void OnPointerUp(PointerTouch touch) => hold = false;

    protected override void OnDisabled() => isWaitDouble = false;
}
