/*
 * Pushes, pops and replaces routes on a Navigator inside a PlayedApp and checks what a player
 * would see. The constructor builds the app with the page "hub" at the bottom, and the key leads
 * to the live NavigatorState. A test then changes the stack, plays frames with Frame or Wait, and
 * compares the labels in app.Seen. The stack changes within the call while the screen follows in
 * later frames, so several tests look at the two separately. Page, Popup and Fade make most of the
 * routes, with transitions short enough to be played through.
 */
using System.Numerics;
using Engine.Reactive;
using Engine.Tests.Reactive;
using Engine.Widgets;
using Engine.Widgets.Animations;
using Engine.Widgets.Routes;

namespace Engine.Tests.Widgets;

public sealed class NavigatorTests : IDisposable
{
    readonly GlobalKey<NavigatorState> key = new();
    readonly PlayedApp app;

    public NavigatorTests() => app = new PlayedApp(_ => new Navigator(key, "hub", new Dictionary<string, Func<Route>>
    {
        ["hub"] = () => Page("hub"),
        ["map"] = () => Page("map", seconds: 0.2f),
        ["broken"] = () => new Route(new RouteSettings("broken", ModalType.Fullscreen), (_, _, _) => throw new InvalidOperationException("No such page")),
    }));

    /// <summary>
    /// The state exists as soon as the constructor is done, because PlayedApp plays a first frame
    /// in its own constructor.
    /// </summary>
    NavigatorState Navigator => key.CurrentState!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_flow_gets_the_answer_when_the_page_has_left_the_screen()
    {
        var answer = "";
        var route = Navigator.Push(Popup("question", 0.25f, 0.15f));
        var flow = Ask();
        Assert.False(route.PushTask.IsCompleted);
        // Two frames are far less than the 0.25 seconds of the entry, so PushTask tells that the
        // page has come up, not that its animation is over.
        app.Frame();
        app.Frame();
        Assert.Equal(["hub", "question"], app.Seen);
        Assert.True(route.PushTask.IsCompletedSuccessfully);
        app.Wait(0.3f);

        Navigator.Pop("yes");
        // The route leaves the stack within Pop, but its page stays for the 0.15 seconds of the
        // exit: still seen after 0.1, gone after 0.2. Only then does the waiting flow get its
        // answer.
        Assert.Equal(("hub", 1), (Navigator.TopmostRoute.Key, Navigator.RouteCount));
        app.Wait(0.1f);
        Assert.Equal(["hub", "question"], app.Seen);
        Assert.Equal("", answer);
        app.Wait(0.1f);

        Assert.Equal(["hub"], app.Seen);
        Assert.Equal("yes", answer);

        async Task Ask() => answer = (await route.WaitForResult<string>())!;
    }

    [Fact]
    public void Without_an_exit_the_page_is_gone_in_the_same_frame()
    {
        var route = Navigator.Push(Popup("game over", 0.2f, 0));
        app.Wait(0.3f);

        Navigator.Pop();
        // With an exit of 0 seconds PopTask completes within Pop itself, before another frame is
        // played.
        Assert.True(route.PopTask.IsCompleted);
        app.Frame();

        Assert.Equal(["hub"], app.Seen);
    }

    [Fact]
    public async Task A_page_that_is_closed_again_leaves_the_others_alone()
    {
        var (shop, offer) = (Navigator.Push(Popup("shop", 0.2f, 0.2f)), Navigator.Push(Popup("offer", 0.2f, 0.2f)));
        app.Wait(0.1f);

        // The first answer counts. The second Pop comes during the exit and the third after it,
        // and neither may change the result or close "shop", which is topmost by then.
        offer.Pop("bought");
        offer.Pop("refused");
        app.Wait(0.3f);
        offer.Pop("refused");
        app.Frame();
        Assert.Equal(["hub", "shop"], app.Seen);
        Assert.Equal("bought", await offer.PopTask);

        Navigator.NewRoot(Page("loading"));
        Navigator.Push(Popup("tip", 0, 0));
        // "shop" went away with the old stack, so closing it now must not take "tip" from the new
        // one.
        shop.Pop();
        app.Frame();
        Assert.Equal(["loading", "tip"], app.Seen);
    }

    [Fact]
    public void Everything_goes_on_while_the_game_is_paused()
    {
        // Wait measures unscaled time, so it ends although the clock is paused. The transitions
        // have to run on such time too, or the menu would never finish its entry.
        app.Clock.IsPaused = true;
        var route = Navigator.Push(Popup("pause menu", 0.25f, 0.15f));
        app.Wait(0.3f);
        Assert.True(route.Animation.IsCompleted);
        Navigator.Pop();
        app.Wait(0.2f);

        Assert.Equal(["hub"], app.Seen);
    }

    [Fact]
    public void A_full_screen_page_hides_the_others_once_it_has_arrived()
    {
        Navigator.Push(Popup("popup", 0, 0));
        Navigator.Push(Page("team", seconds: 0.2f));
        // This is half of the entry, when the page is still see-through and needs the others
        // behind it. After 0.3 seconds it covers them, and they are hidden.
        app.Wait(0.1f);
        Assert.Equal(["hub", "popup", "team"], app.Seen);
        app.Wait(0.2f);
        Assert.Equal(["team"], app.Seen);

        Navigator.Pop();
        // The others have to be back in the first frame of the exit, or the fading page would
        // uncover an empty screen.
        app.Frame();
        Assert.Equal(["hub", "popup", "team"], app.Seen);
        app.Wait(0.3f);
        Assert.Equal(["hub", "popup"], app.Seen);
    }

    [Fact]
    public void Only_the_topmost_page_can_be_touched()
    {
        var taps = new List<string>();
        Navigator.Push(Tappable("lower"));
        Navigator.Push(Tappable("upper"));
        app.Wait(0.3f);

        app.Tap("lower"); // the upper page lies over it
        Navigator.Pop();
        app.Frame();
        app.Tap("upper"); // it leaves
        app.Wait(0.5f);
        app.Tap("lower");

        // Three taps leave two entries: the first lands on "upper", the second on nothing, the
        // third on "lower". If a leaving page let touches through, "lower" would be here twice.
        Assert.Equal(["upper", "lower"], taps);

        Route Tappable(string name) => new(
            new RouteSettings(name, ModalType.Popup), (_, _, _) => new Label(name) { Clicked = () => taps.Add(name) }, Fade, 0.2f, 0.2f);
    }

    // Its record may be gone already, as when an item was sold on its own page.
    [Fact]
    public void A_page_that_leaves_keeps_its_last_look()
    {
        var items = new Dictionary<string, int> { ["sword"] = 3 };
        var changed = new Signal();
        using var log = new WrittenLog();
        Navigator.Push(new Route(new RouteSettings("item", ModalType.Popup), (_, _, _) => new Label(ShowItem), Fade, 0.1f, 0.1f));
        app.Wait(0.2f);

        items.Clear();
        // The signal asks the label to read again, and the lookup of "sword" would now throw. Pop
        // comes before the next frame, so the leaving page must be kept out of that update; a
        // failed read would show in the log.
        changed.Invalidate();
        Navigator.Pop();
        app.Frame();
        Assert.Equal(["hub", "sword 3"], app.Seen);
        app.Wait(0.2f);

        Assert.Equal(["hub"], app.Seen);
        Assert.Empty(log.Lines);

        string ShowItem()
        {
            changed.Track();
            return $"sword {items["sword"]}";
        }
    }

    [Fact]
    public void A_new_root_takes_the_place_of_everything()
    {
        var popup = Navigator.Push(Popup("popup", 0.2f, 0.2f));
        app.Frame();

        Navigator.NewRoot(Page("loading"));
        app.Frame();
        Assert.Equal(["loading"], app.Seen);
        // The exit would take 0.2 seconds, but a new root does not wait for it, and whoever awaits
        // the popup goes on.
        Assert.True(popup.PopTask.IsCompleted);
        Assert.Equal(1, Navigator.RouteCount);
    }

    [Fact]
    public void Routes_are_found_by_name()
    {
        Navigator.ReplaceTop("map");
        var route = Navigator.ReplaceTop("hub"); // before the map was ever seen
        Navigator.ReplaceTop("map");
        app.Wait(0.3f);

        Assert.Equal(["map"], app.Seen);
        Assert.True(route.PopTask.IsCompleted);
        var fault = Assert.Throws<ArgumentException>(() => Navigator.ReplaceTop("mao"));
        Assert.Contains("did you mean 'map'?", fault.Message);
    }

    [Fact]
    public void A_page_that_cannot_be_built_never_covers_the_others()
    {
        using var log = new WrittenLog();
        // No state is registered for this widget, so it can't be built. Push still returns a
        // route; two frames later it is off the stack, its PushTask carries the error, and the log
        // has one line.
        var route = Navigator.Push(new Route(new RouteSettings("broken", ModalType.Popup), (_, _, _) => new Unregistered()));
        app.Frame();
        app.Frame();

        Assert.Equal(["hub"], app.Seen);
        Assert.Equal(1, Navigator.RouteCount);
        Assert.Contains("Unregistered", route.PushTask.Exception!.InnerException!.Message);
        Assert.Single(log.Lines);
    }

    [Fact]
    public void The_back_key_goes_to_the_topmost_page()
    {
        // With only the root left there is nothing to close, and the result false says that the
        // key was not used.
        Assert.False(Navigator.HandleBack());

        Navigator.Push(Popup("stubborn", 0, 0));
        // This page has not called PopOnBack, so it stays, yet the key counts as handled.
        Assert.True(Navigator.HandleBack());
        Assert.Equal(2, Navigator.RouteCount);

        var question = Popup("question", 0, 0);
        question.PopOnBack(false);
        Navigator.Push(question);
        Assert.True(Navigator.HandleBack());
        Assert.True(question.PopTask.IsCompleted);
        Assert.Equal("stubborn", Navigator.TopmostRoute.Key);
    }

    [Fact]
    public void A_page_finds_the_navigator_around_it()
    {
        var inner = new GlobalKey<NavigatorState>();
        NavigatorState? found = null;
        Navigator.Push(new Route(new RouteSettings("tabs", ModalType.Fullscreen), (_, _, _) => new Navigator(
            inner, "tab", new Dictionary<string, Func<Route>> { ["tab"] = () => new Route(new RouteSettings("tab", ModalType.Fullscreen), BuildTab) })));
        app.Frame();

        Assert.Same(inner.CurrentState, found);
        Assert.Equal(["tab"], app.Seen);

        Widget BuildTab(BuildContext context, AnimationController animation, IAnimation<float> secondaryAnimation)
        {
            found = NavigatorState.Of(context);
            return new Label("tab");
        }
    }

    [Fact]
    public void Transitions_follow_the_page_size_and_their_curves()
    {
        Navigator.Push(new Route(new RouteSettings("sliding", ModalType.Popup), (_, _, _) => new Label("sliding"), Slide, 0.2f, 0.1f));
        // Half of the entry, plus one frame in which the page comes up before it moves. The shift
        // is then half of the width of 1080, and the scale is 0.5 + 1.5 * 0.5 = 1.25, as the curve
        // gives 1.5 until the end.
        app.Wait(0.1f + 1 / 60f);
        // The element that is shifted and scaled lies four levels above the label's, so this chain
        // depends on how the widgets nest their elements.
        var page = app.Find("sliding").Parent!.Parent!.Parent!.Parent!;
        Assert.Equal((540, 1.25f), (page.Shift.X, page.Scale.X), new Near());

        app.Window = new Vector2(1080, 960); // the canvas is twice as wide now, the column as before
        app.Frame();
        Assert.Equal(1920, page.Frame.Height, 0.1f);
        app.Wait(0.2f);
        Assert.Equal((0, 1), (page.Shift.X, page.Scale.X), new Near());

        Navigator.Pop();
        app.Wait(0.05f);
        // On the way out the scale is the plain middle between 0.5 and 1. The curve given for the
        // entry has no part in it; it would make 1.25.
        Assert.Equal((540, 0.75f), (page.Shift.X, page.Scale.X), new Near());

        static Widget Slide(BuildContext context, AnimationController animation, IAnimation<float> secondaryAnimation, Widget page) =>
            new CompositeTransition(page)
            {
                Position = new Tween(new Vector2(1, 0), Vector2.Zero, animation),
                Scale = new Tween(new Vector2(0.5f), Vector2.One, new CurvedAnimation(animation, static value => value < 1 ? 1.5f : 1)),
            };
    }

    [Fact]
    public void Pushes_and_pops_work_in_any_order()
    {
        using var log = new WrittenLog();
        for (var seed = 0; seed < 200; seed++)
        {
            // The seed makes a failing round repeatable, and the page names begin with it. The
            // list is a simple model of the stack, from bottom to top.
            var random = new Random(seed);
            var names = new List<string> { "bottom" };
            var popped = new List<Route>();
            Navigator.NewRoot(Page("bottom"));
            for (var step = 0; step < 12; step++)
            {
                var name = $"{seed}.{step}";
                switch (random.Next(6))
                {
                    case 0 or 1:
                        Navigator.Push(random.Next(2) == 0 ? Popup(name, Seconds(), Seconds()) : Page(name, Seconds()));
                        names.Add(name);
                        break;
                    // The last page is not popped: with one name left, these numbers lead to the
                    // wait below instead.
                    case 2 or 3 when names.Count > 1:
                        popped.Add(Navigator.TopmostRoute);
                        Navigator.Pop();
                        names.RemoveAt(names.Count - 1);
                        break;
                    case 4 when random.Next(3) == 0:
                        Navigator.NewRoot(Page(name, Seconds()));
                        names = [name];
                        break;
                    default:
                        app.Wait(random.NextSingle() * 0.2f);
                        break;
                }
            }
            app.Wait(0.5f);

            Assert.Equal(names.Count, Navigator.RouteCount);
            Assert.Equal(names[^1], app.Seen.Last());
            // A full-screen page hides what lies under it, so the labels seen must be the upper
            // end of the stack, however many they are.
            Assert.Equal(names[^app.Seen.Count()..], app.Seen);
            Assert.All(popped, route => Assert.True(route.PopTask.IsCompleted));

            float Seconds() => random.Next(3) * 0.1f;
        }
        Assert.Empty(log.Lines);
    }

    static Route Page(string name, float seconds = 0) =>
        new(new RouteSettings(name, ModalType.Fullscreen), (_, _, _) => new Label(name), Fade, seconds, seconds);

    static Route Popup(string name, float seconds, float reverseSeconds) =>
        new(new RouteSettings(name, ModalType.Popup), (_, _, _) => new Label(name), Fade, seconds, reverseSeconds);

    static Widget Fade(BuildContext context, AnimationController animation, IAnimation<float> secondaryAnimation, Widget page) =>
        new CompositeTransition(page) { Opacity = animation };

    sealed class Unregistered : StatefulWidget;

    sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 1 && MathF.Abs(a.Item2 - b.Item2) < 0.01f;

        /// <summary>
        /// Pairs that are equal within a tolerance must share a hash, and a constant ensures that.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
