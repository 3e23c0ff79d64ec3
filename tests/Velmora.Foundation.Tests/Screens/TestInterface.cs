/*
 * Runs the widget interface on a TestApplication, so that tests can push screens, tap, wait and
 * read what is shown. The constructor starts the application, registers the asset loaders, runs
 * the widgets with one navigator inside the other and draws a first frame. From then on time
 * passes only as Wait, Tap or the test itself asks the host for frames.
 */
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.ViewBinding;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Velmora.Install;

namespace Velmora.Foundation.Tests.Screens;

/// <summary>The interface of an application: the navigator of its screens stands in the one for what lies over them.</summary>
sealed class TestInterface : IDisposable
{
    public TestInterface(params (string File, string Text)[] content) : this(static _ => [], content) { }

    /// <summary>
    /// The modules come from a function because they may need the host, which exists only once the
    /// application is made.
    /// </summary>
    public TestInterface(Func<GameHost, IScriptableModule[]> createModules, params (string File, string Text)[] content)
    {
        App = new TestApplication([FromGame("ui/Theme.xml"), .. content]);
        App.Start(createModules(App.Host));
        var assets = App.Host.Assets;
        // The loaders have to be known before the widgets run, since those are given the same
        // assets.
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        WidgetApp.Run(
            App.Lifetime,
            App.States,
            App.Host.Canvas.Column.Add(new ViewPanel()),
            _ => Navigator(Current.SystemNavigatorKey, () => Page("system", Navigator(Current.RootNavigatorKey, () => Page("main", new Empty())))),
            assets);
        App.Host.Frame();
    }

    public TestApplication App { get; }

    public CanvasRoot Canvas => App.Host.Canvas;

    /// <summary>
    /// The inner navigator: what is pushed here stays behind whatever the system navigator shows.
    /// </summary>
    public NavigatorState Screens => Current.GetNavigator(AppNavigatorType.Root);

    /// <summary>Everything that is written on the screens, from back to front.</summary>
    public IEnumerable<string> Texts => TextsIn(Canvas);

    static Velmora.App Current => Velmora.App.Current;

    /// <summary>A file of the game itself.</summary>
    public static (string File, string Text) FromGame(string file) => (file, File.ReadAllText(Path.Combine(AssetStore.FindContent(), file)));

    public static Route Page(string name, Widget page) => new(new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => page);

    public void Wait(double seconds)
    {
        // The millisecond taken off keeps a rounding error in the summed frame times from costing
        // one frame more.
        for (var end = App.Host.Clock.UnscaledTime + seconds - 0.001; App.Host.Clock.UnscaledTime < end;)
            App.Host.Frame();
    }

    /// <summary>Taps what has a name or shows a text.</summary>
    public void Tap(string name)
    {
        var place = App.Host.FindOnScreen(name) ?? throw new InvalidOperationException($"'{name}' can't be touched");
        // Press and release get a frame each, so that they are seen as two steps. The release goes
        // to the place found before the press, even if the element has moved since.
        App.Host.Input.Add(new PointerEvent(PointerAction.Press, place));
        App.Host.Frame();
        App.Host.Input.Add(new PointerEvent(PointerAction.Release, place));
        Wait(0.05);
    }

    public void Dispose() => App.Dispose();

    static IEnumerable<string> TextsIn(Element element)
    {
        // A hidden element hides its whole branch, so the children are not even looked at.
        if (!element.IsShown)
            return [];
        var inside = element.Children.SelectMany(TextsIn);
        // A parent is drawn behind its children, so its own text comes before theirs.
        return element is Text text ? inside.Prepend(text.Content.ToString()) : inside;
    }

    /// <summary>
    /// The only route is also the one that the navigator begins with, hence the same name twice.
    /// </summary>
    static Navigator Navigator(GlobalKey<NavigatorState> key, Func<Route> first) => new(key, "first", new Dictionary<string, Func<Route>> { ["first"] = first });
}
