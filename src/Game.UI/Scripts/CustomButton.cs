using Engine.Canvas;

namespace Game.UI.Scripts;

/// <summary>A button that goes on while it is held down, faster and faster. It works in real time, also while the game is paused.</summary>
public sealed class CustomButton : Button
{
    const float FirstInterval = 0.15f;
    const float ShortestInterval = 0.05f;
    const float IntervalStep = 0.05f;

    float holdTime;
    float currentTimer;
    bool holding;
    bool invokedOnce;
    bool isClickTaken;

    // Whatever happens to a pressed button, it is released once: what began with the press must not go on for ever.
    bool owesRelease;

    public event Action? OnPress;

    /// <summary>After MaxHoldTime under the finger, then again and again.</summary>
    public event Action? OnHold;

    /// <summary>Once after every press, also when the button is disabled, hidden or gone before the finger is lifted.</summary>
    public event Action? OnRelease;

    public event Action? OnExit;

    public event Action? OnEnter;

    /// <summary>Whether holding works only once, until the finger leaves the button.</summary>
    public bool InvokeOnlyOnce { get; set; }

    /// <summary>Seconds from the press to the first repetition.</summary>
    public float MaxHoldTime { get; set; } = 1;

    public override void Update(float seconds)
    {
        base.Update(seconds);
        if (owesRelease && !(IsHeld && CanClick))
            LetGo();
        holdTime -= seconds;
        if (!holding || holdTime > 0 || invokedOnce && InvokeOnlyOnce)
            return;
        invokedOnce = true;
        // A frame comes a little late. The next interval is that much shorter, so that the rhythm does not depend on the frame rate.
        holdTime = MathF.Max(0, holdTime + MathF.Max(currentTimer, ShortestInterval));
        currentTimer -= IntervalStep;
        OnHold?.Invoke();
    }

    /// <summary>Lifting the finger is no click this time: the hold has done what the player wanted.</summary>
    public void TakeClick() => isClickTaken = true;

    /// <summary>Ends the hold as if the finger had been lifted.</summary>
    public void LetGo()
    {
        holding = false;
        if (!owesRelease)
            return;
        owesRelease = false;
        OnRelease?.Invoke();
    }

    protected override void OnPointerDown(PointerTouch touch)
    {
        if (!CanClick)
            return;
        holding = owesRelease = true;
        isClickTaken = false;
        (holdTime, currentTimer) = (MaxHoldTime, FirstInterval);
        OnPress?.Invoke();
    }

    protected override void OnPointerUp(PointerTouch touch)
    {
        base.OnPointerUp(touch);
        LetGo();
    }

    protected override void OnPointerClick(PointerTouch touch)
    {
        if (!isClickTaken)
            base.OnPointerClick(touch);
    }

    protected override void OnPointerEnter(PointerTouch touch)
    {
        if (IsInteractable)
            OnEnter?.Invoke();
    }

    protected override void OnPointerExit(PointerTouch touch)
    {
        invokedOnce = false;
        LetGo();
        if (IsInteractable)
            OnExit?.Invoke();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LetGo();
    }
}
