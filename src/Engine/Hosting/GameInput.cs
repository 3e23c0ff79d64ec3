using Engine.Canvas;

namespace Engine.Hosting;

/// <summary>Collects what the player does and hands it to the game at the start of a frame.</summary>
public sealed class GameInput
{
    readonly List<PointerEvent> pending = [];
    readonly List<PointerEvent> handling = [];
    bool backPending;

    /// <summary>The player touched, moved, let go or scrolled, and the interface did not take it.</summary>
    public event Action<PointerEvent>? Pointer;

    /// <summary>The player pressed the back key.</summary>
    public event Action? Back;

    /// <summary>Whether a finger is on the screen, be it on the interface or beside it.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Notes a pointer event for the next frame. A release without a press, or a second press, is left out.</summary>
    public void Add(PointerEvent pointer) => pending.Add(pointer);

    /// <summary>Notes that the back key went down.</summary>
    public void AddBack() => backPending = true;

    /// <summary>Hands on everything noted since the last frame, in order: to the interface, and to the game what the interface leaves. What fails because of it is logged.</summary>
    public void Dispatch(CanvasRoot canvas)
    {
        handling.AddRange(pending);
        pending.Clear();
        foreach (var pointer in handling)
            TryDispatch(pointer, canvas);
        handling.Clear();

        if (!backPending)
            return;
        backPending = false;
        try
        {
            Back?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The back key failed");
        }
    }

    // Whatever a click sets off runs in here, and the next click may still work.
    void TryDispatch(PointerEvent pointer, CanvasRoot canvas)
    {
        try
        {
            Dispatch(pointer, canvas);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"What the player did failed ({pointer.Action})");
        }
    }

    void Dispatch(PointerEvent pointer, CanvasRoot canvas)
    {
        if (pointer.Action is PointerAction.Press or PointerAction.Release)
        {
            var pressed = pointer.Action == PointerAction.Press;
            if (pressed == IsPressed)
                return;
            IsPressed = pressed;
        }
        if (!canvas.Handle(pointer))
            Pointer?.Invoke(pointer);
    }
}
