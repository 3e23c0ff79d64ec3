using Engine.Hosting;

namespace Engine.Canvas;

/// <summary>The whole interface: everything drawn over the world, as large as the window.</summary>
/// <remarks>Its units are those of <see cref="PortraitColumn"/>. A wide window has more units to the left and right, a tall one above and below.</remarks>
public sealed partial class CanvasRoot : Element
{
    readonly List<ICanvasUpdate?> updates = [];
    readonly FrameFailures failures = new();
    bool hasGaps;

    /// <summary>An empty canvas. The clock tells its behaviours the time.</summary>
    public CanvasRoot(Clock clock)
    {
        Clock = clock;
        Canvas = this;
        Finger = new Finger(this);
        Column = Add(new Element { Name = "Column", Width = PortraitColumn.Size.X });
    }

    /// <summary>The player tapped a button, which does not know it yet. It may refuse: see <see cref="Button.CanClick"/>.</summary>
    public event Action<Button>? ButtonTapped;

    /// <summary>The times of the running frame. The interface lives in unscaled time.</summary>
    public Clock Clock { get; }

    /// <summary>The centred column in which the screens stand.</summary>
    public Element Column { get; }

    /// <summary>Size of the window in pixels, as it was at the last layout.</summary>
    public Vector2 ScreenSize { get; private set; }

    /// <summary>Pixels a unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Whether something under the mouse wants its arrow out of sight.</summary>
    public bool IsMouseHidden => Finger.IsHidden;

    /// <summary>Whether the mouse may go past the edges of the screen now, because of what it holds.</summary>
    public bool IsMouseCaught => Finger.IsCaught;

    /// <summary>Where the interface wants to have the mouse, in units, or nothing. The screen takes it there once and clears this.</summary>
    public Vector2? MouseGoal { get; set; }

    internal Finger Finger { get; }

    /// <summary>Runs every behaviour that wants a turn in each frame.</summary>
    public void Update()
    {
        var count = updates.Count; // whatever begins to work meanwhile has its turn in the next frame
        for (var i = 0; i < count; i++)
            if (updates[i] is { } behaviour)
                TryUpdate(behaviour);
        if (hasGaps)
            CloseGaps();
    }

    /// <summary>Gives everything its place in a window of a size, in pixels.</summary>
    public void Layout(Vector2 screenSize)
    {
        ScreenSize = screenSize;
        PixelsPerUnit = new PortraitColumn(screenSize).Scale;
        Arrange(new Rect(0, 0, screenSize.X / PixelsPerUnit, screenSize.Y / PixelsPerUnit));
    }

    /// <summary>Leads from pixels counted from the screen's lower left corner to the canvas's units.</summary>
    public Vector2 FromScreen(Vector2 pixels) => pixels / PixelsPerUnit;

    /// <summary>Leads from the canvas's units to pixels counted from the screen's lower left corner.</summary>
    public Vector2 ToScreen(Vector2 units) => units * PixelsPerUnit;

    /// <summary>Takes what the player did to the frontmost thing there. False: the interface leaves it to the world behind.</summary>
    public bool Handle(PointerEvent pointer) => Finger.Handle(pointer);

    /// <summary>Does the last press once more, for what lies there by now. One that is still held goes on from there; one that has ended ends again.</summary>
    public void RepeatPress() => Finger.RepeatPress();

    internal void Report(Button tapped) => ButtonTapped?.Invoke(tapped);

    // Each behaviour knows its place in the list, so that a large page with hundreds of them can leave without a search.
    internal void AddUpdate(ElementBehaviour behaviour)
    {
        behaviour.UpdateIndex = updates.Count;
        updates.Add((ICanvasUpdate)behaviour);
    }

    internal void RemoveUpdate(ElementBehaviour behaviour)
    {
        updates[behaviour.UpdateIndex] = null;
        hasGaps = true;
    }

    // A held button presses itself again in here, and may set off anything.
    void TryUpdate(ICanvasUpdate behaviour)
    {
        try
        {
            behaviour.Update(Clock.UnscaledDeltaTime);
        }
        catch (Exception exception)
        {
            failures.Tell(behaviour, exception, $"{behaviour.GetType().Name} on '{((ElementBehaviour)behaviour).Element.Name}' failed");
        }
    }

    void CloseGaps()
    {
        hasGaps = false;
        updates.RemoveAll(static update => update == null);
        for (var i = 0; i < updates.Count; i++)
            ((ElementBehaviour)updates[i]!).UpdateIndex = i;
    }
}
