namespace Engine.Canvas;

/// <summary>Makes an element a button: it goes down under the finger and reports clicks.</summary>
public class Button : PointerBehaviour, ICanvasUpdate
{
    const float SecondsDown = 0.06f;
    const float SecondsUp = 0.12f;

    // From 0, up, to 1, pushed in.
    float depth;
    bool isGoingDown;

    /// <summary>The player clicked.</summary>
    public event Action? Clicked;

    /// <summary>Whether the button itself allows clicks. It is told of touches all the same.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether a click would count: neither the button nor anything around it refuses.</summary>
    public bool CanClick => IsLive && IsInteractable && Element.IsInteractableHere;

    /// <summary>Whether a finger holds it down.</summary>
    public bool IsPressed => IsHeld && IsTouched && CanClick;

    /// <summary>Runs every frame in real time.</summary>
    public virtual void Update(float seconds)
    {
        var isDown = isGoingDown || IsPressed;
        if (depth == (isDown ? 1 : 0))
            return;
        depth = Math.Clamp(depth + (isDown ? seconds / SecondsDown : -seconds / SecondsUp), 0, 1);
        isGoingDown &= depth < 1;
        ShowDepth();
    }

    /// <inheritdoc/>
    // Even the shortest tap is seen: the button goes all the way down before it comes up.
    protected override void OnPointerUp(PointerTouch touch) => isGoingDown = IsTouched && CanClick && depth < 1;

    /// <inheritdoc/>
    protected override void OnPointerClick(PointerTouch touch)
    {
        Element.Canvas!.Report(this);
        if (CanClick)
            Clicked?.Invoke();
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        (depth, isGoingDown) = (0, false);
        ShowDepth();
    }

    void ShowDepth()
    {
        Element.IsBoxPressed = depth > 0.5f;
        Element.ContentShift = new Vector2(0, -depth * (Element.Box?.Pressed.Sunk ?? 0));
    }
}
