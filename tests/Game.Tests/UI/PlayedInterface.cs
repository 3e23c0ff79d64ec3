using System.Numerics;
using System.Reflection;
using Engine.Assets;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.UI;
using Velmora;

namespace Game.Tests.UI;

/// <summary>The game's views without the game behind them, played frame by frame with one finger in a window whose pixels are its units.</summary>
sealed class PlayedInterface : IDisposable
{
    static readonly AssetStore Content = GameContent.Open();

    readonly LifetimeController life = Lifetime.Eternal.CreateNested();
    readonly SteppedTime time = new();
    readonly TaskLoop tasks;
    readonly IDisposable taskScope;
    readonly Atom<Widget?> shown = new(null);
    Vector2 finger;

    public PlayedInterface()
    {
        Log.Written += Lines.Add;
        Clock = new Clock(time);
        tasks = new TaskLoop(Clock);
        taskScope = tasks.Enter();
        Canvas = new CanvasRoot(Clock);
        Canvas.Layout(PortraitColumn.Size);
        RegisterStates();
        WidgetApp.Run(life.Lifetime, States, Canvas.Column.Add(new ViewPanel()), _ => shown.Value ?? new Empty(), Content);
        Frame();
    }

    public Clock Clock { get; }

    public CanvasRoot Canvas { get; }

    /// <summary>Has all states of the game. Tests register their own ones where a state needs more than a test wants to have.</summary>
    public StateProvider States { get; } = new();

    /// <summary>What the states are given. Whatever is missing here they don't have.</summary>
    public Dictionary<Type, object> Services { get; } = new() { [typeof(World)] = World.Default };

    public List<LogEntry> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public Element this[string name] => Canvas.Find(name) ?? throw new ArgumentException($"There is no '{name}' on the canvas");

    /// <summary>Shows a widget on the whole canvas instead of what was there, or nothing.</summary>
    public void Show(Widget? widget)
    {
        shown.Value = widget;
        Frame();
    }

    public void Frame()
    {
        time.Step();
        Clock.Advance();
        tasks.Run();
        Canvas.Update();
        ReactionQueue.Flush();
        Canvas.Layout(PortraitColumn.Size);
    }

    public void Wait(double seconds)
    {
        for (var end = Clock.UnscaledTime + seconds - 0.001; Clock.UnscaledTime < end;)
            Frame();
    }

    public void Press(Element element)
    {
        finger = Vector2.Transform(element.Frame.Size / 2, element.ToCanvas);
        Canvas.Handle(new PointerEvent(PointerAction.Press, finger));
    }

    public void MoveAway()
    {
        finger = Vector2.One;
        Canvas.Handle(new PointerEvent(PointerAction.Move, finger));
    }

    public void Lift() => Canvas.Handle(new PointerEvent(PointerAction.Release, finger));

    public void Tap(Element element)
    {
        Press(element);
        Lift();
    }

    /// <summary>Taps what has a name or shows a text. Texts are their keys here.</summary>
    public void Tap(string name)
    {
        finger = Canvas.FindTouchable(name) ?? throw new ArgumentException($"There is no '{name}' that could be touched");
        Canvas.Handle(new PointerEvent(PointerAction.Press, finger));
        Lift();
    }

    public void Dispose()
    {
        life.Dispose();
        Canvas.Destroy();
        taskScope.Dispose();
        ReactionQueue.Clear();
        Log.Written -= Lines.Add;
    }

    void RegisterStates()
    {
        foreach (var type in typeof(UiConstants).Assembly.GetTypes())
            if (type.IsAssignableTo(typeof(State)) && type.BaseType is { IsGenericType: true } kind)
                States.Register(kind.GetGenericArguments()[0], () => Inject((State)Activator.CreateInstance(type)!));
    }

    State Inject(State state)
    {
        foreach (var field in state.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            if (field.IsDefined(typeof(InjectAttribute)) && Services.TryGetValue(field.FieldType, out var service))
                field.SetValue(state, service);
        return state;
    }
}
