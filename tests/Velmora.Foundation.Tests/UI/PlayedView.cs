/*
 * Runs a real view file in a canvas without a window, on a clock that moves only when a test says
 * so. The constructor writes a theme and the view into a temporary folder, loads them, starts the
 * widget application and shows the first chest. From then on Show swaps the chest, Frame plays one
 * step, and Wait plays as many as a time span needs. Log lines are collected in Lines. Dispose
 * must be called, since it empties static registries that other tests use too.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Engine.ViewBinding;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Velmora.UI.AnimationSequencer;
using Velmora.UI.Tutorials;

namespace Velmora.Foundation.Tests.UI;

/// <summary>A view file with chests behind it, played frame by frame in a window whose pixels are its units.</summary>
sealed class PlayedView : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly LifetimeController life = Lifetime.Eternal.CreateNested();
    readonly SteppedTime time = new();
    readonly Clock clock;
    readonly TaskLoop tasks;
    readonly IDisposable taskScope;
    readonly CanvasRoot canvas;
    /// <summary>
    /// Describe reads this atom, so a new value makes the application describe its widgets again in
    /// the next frame.
    /// </summary>
    readonly Atom<ChestData?> shown = new(null);

    /// <summary>Elements that stand in a view of 400 x 600.</summary>
    public PlayedView(string elements)
    {
        Write("ui/Theme.xml", """<theme><typeface name="body"/><text name="body" typeface="body"/><box name="plain"/></theme>""");
        Write("ui/Chest.xml", $"""<view class="ChestView" size="400 600">{elements}</view>""");
        var assets = new AssetStore(folder);
        // Both kinds of asset have to be registered before the view is loaded.
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        Asset = assets.Load<ViewAsset>("ui/Chest");

        // Listens from before the application runs, so that faults of the very first showing are
        // kept as well.
        Log.Written += Lines.Add;
        clock = new Clock(time);
        tasks = new TaskLoop(clock);
        taskScope = tasks.Enter();
        canvas = new CanvasRoot(clock);
        canvas.Layout(PortraitColumn.Size);
        var panel = canvas.Column.Add(new ViewPanel());
        WidgetApp.Run(life.Lifetime, new StateProvider(), panel, _ => Describe(), assets);
        Show(Chest);
    }

    public ViewAsset Asset { get; }

    public ChestData Chest { get; } = new();

    public List<LogEntry> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public ChestView View => FindView(canvas)!;

    public Element this[string name] => canvas.Find(name)!;

    public string Text => ((Engine.Canvas.Text)this["text"]).Content.ToString();

    /// <summary>Shows another chest in the same place, or none.</summary>
    public void Show(ChestData? chest)
    {
        shown.Value = chest;
        Frame();
    }

    public void Frame()
    {
        // Time moves first, so tasks and animations see the new moment; reactions to what they
        // changed are flushed before the layout, which then works with current values.
        time.Step();
        clock.Advance();
        tasks.Run();
        canvas.Update();
        ReactionQueue.Flush();
        canvas.Layout(PortraitColumn.Size);
        canvas.Layout(PortraitColumn.Size);
    }

    public void Wait(double seconds)
    {
        // The millisecond taken off keeps a sum of steps that falls just short of the end from
        // costing another frame.
        for (var end = clock.UnscaledTime + seconds - 0.001; clock.UnscaledTime < end;)
            Frame();
    }

    public void Tap(string name)
    {
        var element = this[name];
        // The middle of the element, brought from its own coordinates into those of the canvas.
        var place = Vector2.Transform(element.Frame.Size / 2, element.ToCanvas);
        canvas.Handle(new PointerEvent(PointerAction.Press, place));
        canvas.Handle(new PointerEvent(PointerAction.Release, place));
    }

    public void Dispose()
    {
        // The application ends while canvas and tasks still exist. The log is let go late, so that
        // lines written on the way down are still collected.
        life.Dispose();
        canvas.Destroy();
        taskScope.Dispose();
        ReactionQueue.Clear();
        AnimationSequencerGlobal.Clear();
        TutorialObjectGlobal.Clear();
        Spy.Log.Clear();
        Log.Written -= Lines.Add;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The key belongs to the chest, so another chest counts as another widget and gets a state of
    /// its own.
    /// </summary>
    Widget Describe() => shown.Value is { } chest ? new Chest(chest) { Key = Key.Of(chest) } : new Empty();

    void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Looks at the element itself and then depth first through its children; null if no chest is
    /// shown.
    /// </summary>
    static ChestView? FindView(Element element) =>
        element.Get<ChestView>() ?? element.Children.Select(FindView).FirstOrDefault(view => view != null);
}
