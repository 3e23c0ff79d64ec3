using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;

namespace Engine.Tests.Elements;

/// <summary>A canvas in a window whose pixels are its units, played frame by frame with one finger.</summary>
sealed class PlayedCanvas
{
    readonly SteppedTime time = new();

    public PlayedCanvas()
    {
        Clock = new Clock(time);
        Root = new CanvasRoot(Clock);
        Frame();
    }

    public int FramesPerSecond
    {
        get => time.FramesPerSecond;
        set => time.FramesPerSecond = value;
    }

    public Clock Clock { get; }

    public CanvasRoot Root { get; }

    public Vector2 Window { get; set; } = PortraitColumn.Size;

    /// <summary>Of the steps of a long frame, the first hears what the finger did.</summary>
    public void Frame(Action? finger = null)
    {
        time.Step();
        Clock.Advance();
        finger?.Invoke();
        do
        {
            Root.Update();
            Root.Layout(Window);
        }
        while (Clock.TryStep());
    }

    public void Wait(float seconds)
    {
        for (var end = Clock.UnscaledTime + seconds - 0.001; Clock.UnscaledTime < end;)
            Frame();
    }

    public bool Press(float x, float y) => Do(PointerAction.Press, x, y);

    public bool Move(float x, float y) => Do(PointerAction.Move, x, y);

    public bool Release(float x, float y) => Do(PointerAction.Release, x, y);

    public bool Turn(float x, float y, float lines) => Root.Handle(new PointerEvent(PointerAction.Scroll, new Vector2(x, y), lines));

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Presses, moves a little every frame, and lets go without stopping.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames)
    {
        Press(from.X, from.Y);
        for (var frame = 1; frame <= frames; frame++)
        {
            var place = Vector2.Lerp(from, to, (float)frame / frames);
            Move(place.X, place.Y);
            Frame();
        }
        Release(to.X, to.Y);
    }

    bool Do(PointerAction action, float x, float y) => Root.Handle(new PointerEvent(action, new Vector2(x, y)));
}
