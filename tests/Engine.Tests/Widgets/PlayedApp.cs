/*
 * Plays a widget tree without a real window or real time, so that tests decide when a frame
 * passes. The constructor enters the task loop, runs the tree on a canvas and plays one frame; a
 * test then changes something, calls Frame or Wait, and looks at Seen. ReactionQueue is static, so
 * Dispose empties it for the next app.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>A tree of widgets in a window whose pixels are its units, played frame by frame.</summary>
sealed class PlayedApp : IDisposable
{
    readonly SteppedTime time = new();
    readonly Clock clock;
    readonly TaskLoop tasks;
    readonly IDisposable taskScope;
    readonly LifetimeController life = Lifetime.Eternal.CreateNested();

    public PlayedApp(Func<BuildContext, Widget> build, StateProvider? states = null)
    {
        states ??= new StateProvider();
        clock = new Clock(time);
        tasks = new TaskLoop(clock);
        taskScope = tasks.Enter();
        Canvas = new CanvasRoot(clock);
        states.Register(typeof(Label), () => new LabelState());
        Canvas.Layout(Window);
        WidgetApp.Run(life.Lifetime, states, Canvas.Column.Add(new ViewPanel()), build);
        Frame();
    }

    public CanvasRoot Canvas { get; }

    public Vector2 Window { get; set; } = PortraitColumn.Size;

    /// <summary>The labels that can be seen, from back to front.</summary>
    public IEnumerable<string> Seen => Labels(Canvas).Select(label => label.Name);

    public Clock Clock => clock;

    /// <summary>
    /// Time moves first, so that tasks and canvas work with the new one. Reactions are flushed
    /// before the layout, so that what they change is measured in the same frame.
    /// </summary>
    public void Frame()
    {
        time.Step();
        clock.Advance();
        tasks.Run();
        Canvas.Update();
        ReactionQueue.Flush();
        Canvas.Layout(Window);
    }

    public void Wait(float seconds)
    {
        // The 0.001 absorbs rounding, which could otherwise cost a frame too many.
        for (var end = clock.UnscaledTime + seconds - 0.001; clock.UnscaledTime < end;)
            Frame();
    }

    public Element Find(string label) => Labels(Canvas).First(element => element.Name == label);

    /// <summary>Taps the place where a label is, whatever lies there.</summary>
    public void Tap(string label)
    {
        var element = Find(label);
        var place = Vector2.Transform(element.Frame.Size / 2, element.ToCanvas);
        Canvas.Handle(new PointerEvent(PointerAction.Press, place));
        Canvas.Handle(new PointerEvent(PointerAction.Release, place));
    }

    public void Dispose()
    {
        life.Dispose();
        taskScope.Dispose();
        ReactionQueue.Clear();
    }

    static IEnumerable<Element> Labels(Element element)
    {
        // What is hidden or has no alpha takes its whole subtree out with it.
        if (!element.IsShown || element.Alpha <= 0)
            return [];
        var inside = element.Children.SelectMany(Labels);
        return element.Get<LabelView>() == null ? inside : inside.Prepend(element);
    }
}
