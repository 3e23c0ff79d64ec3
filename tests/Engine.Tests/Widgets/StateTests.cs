/*
 * Checks how states and views live on, change and end while the widgets that describe them are
 * replaced. Each test builds a tree in a PlayedApp from atoms or signals, changes these, and plays
 * a frame, as updates wait for the next one. The results are read from the labels on screen, from
 * the log, or from the list that Teller widgets write their life into. Some names given to a
 * Teller make it throw at a certain step, which shows how far a fault spreads.
 */
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tests.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;

namespace Engine.Tests.Widgets;

public sealed class StateTests
{
    /// <summary>
    /// Shared by the Tellers of one test; the test framework makes a new instance, and so an empty
    /// list, for each test.
    /// </summary>
    readonly List<string> told = [];

    [Fact]
    public void A_view_follows_its_state_once_a_frame()
    {
        var level = new Atom<int>(1);
        using var app = new PlayedApp(_ => new ColumnWidget(new Label(() => $"level {level.Value}"), new Label("other")));
        var (view, other) = (app.Find("level 1").Get<LabelView>()!, app.Find("other").Get<LabelView>()!);

        level.Value = 2;
        level.Value = 3;
        Assert.Equal(["level 1", "other"], app.Seen);
        app.Frame();

        Assert.Equal(["level 3", "other"], app.Seen);
        // Two writes before one frame cost one render: the view has its first and this one. The
        // other label reads no atom, so it stays at 1.
        Assert.Equal((2, 1), (view.Renders, other.Renders));
    }

    [Fact]
    public void States_and_views_stay_with_their_keys_when_a_list_changes()
    {
        var heroes = new Atom<string[]>(["Ana", "Bo", "Cid"]);
        using var app = new PlayedApp(_ => new ColumnWidget(heroes.Value.Select(hero => new Label(hero) { Key = Key.Of(hero) })));
        var views = app.Seen.ToDictionary(name => name, app.Find);

        heroes.Value = ["Dee", "Cid", "Ana"];
        app.Frame();

        Assert.Equal(["Dee", "Cid", "Ana"], app.Seen);
        // "Cid" and "Ana" changed places, yet each keeps its view, because the key and not the
        // position tells which widget follows which.
        Assert.Same(views["Cid"], app.Find("Cid"));
        Assert.Same(views["Ana"], app.Find("Ana"));
    }

    // Most items look up a record that is gone together with them.
    [Fact]
    public void An_item_that_leaves_its_list_is_not_read_again()
    {
        var levels = new Dictionary<string, int> { ["Ana"] = 1, ["Bo"] = 2 };
        var changed = new Signal();
        using var log = new WrittenLog();
        using var app = new PlayedApp(_ => new ColumnWidget(Tracked().Select(hero => new Label(() => Show(hero)) { Key = Key.Of(hero) })));

        levels.Remove("Ana");
        levels["Bo"] = 3;
        // The list and its items all track this signal. The list has to be rebuilt first and drop
        // "Ana"; if her label were read before that, the lookup would throw and leave a line in
        // the log.
        changed.Invalidate();
        app.Frame();

        Assert.Equal(["Bo 3"], app.Seen);
        Assert.Empty(log.Lines);

        string[] Tracked()
        {
            changed.Track();
            return [.. levels.Keys];
        }

        string Show(string hero)
        {
            changed.Track();
            return $"{hero} {levels[hero]}";
        }
    }

    [Fact]
    public void A_state_takes_over_the_next_widget_and_ends_when_there_is_none()
    {
        var name = new Atom<string?>("Ana");
        using var app = new PlayedApp(_ => Told(name.Value));
        Assert.Equal(["init Ana", "init child"], told);

        name.Value = "Bo";
        app.Frame();
        name.Value = null;
        // The new value is set, but a state ends only when the next frame rebuilds the tree.
        Assert.DoesNotContain("dispose Bo", told);
        app.Frame();

        // The Teller at the top keeps its state from "Ana" to "Bo", as type and place are the
        // same. Its child gets a new widget with the same name, which tells nothing. At the end
        // the child goes before its parent.
        Assert.Equal(["init Ana", "init child", "Ana becomes Bo", "dispose child", "dispose Bo"], told);
        Assert.Equal(["nothing"], app.Seen);

        Widget Told(string? name) => name == null ? new Label("nothing") : new Teller(name, told) { Child = new Teller("child", told) };
    }

    [Fact]
    public void A_state_gets_its_fields_before_its_children_are_built()
    {
        var states = new StateProvider();
        states.Register(typeof(Injected), () => new InjectedState { Service = "sword" });
        using var app = new PlayedApp(_ => new Injected(), states);

        Assert.Equal(["sword"], app.Seen);
    }

    [Fact]
    public void A_global_key_finds_the_newest_live_state()
    {
        var key = new GlobalKey<LabelState>();
        var names = new Atom<string[]>([]);
        using var app = new PlayedApp(_ => new ColumnWidget(names.Value.Select(name => new Container(new Label(name) { Key = key }) { Key = Key.Of(name) })));
        Assert.Null(key.CurrentState);

        names.Value = ["heroes tab"];
        app.Frame();
        // Two labels now carry the same key, and the one built last answers to it. When that one
        // leaves, the key must fall back to the older label, which is still alive.
        names.Value = ["heroes tab", "team screen"];
        app.Frame();
        Assert.Equal("team screen", key.CurrentState!.Text);
        names.Value = ["heroes tab"];
        app.Frame();

        Assert.Equal("heroes tab", key.CurrentState!.Text);
    }

    [Theory]
    [InlineData("broken state")]
    [InlineData("broken build")]
    public void A_broken_child_does_not_take_its_brothers_along(string fault)
    {
        var isBroken = new Atom<bool>(true);
        using var log = new WrittenLog();
        using var app = new PlayedApp(_ => new ColumnWidget(
            new Teller(isBroken.Value ? fault : "whole", told) { Child = new Label("whole") }, new Label("second")));
        Assert.Equal(["second"], app.Seen);
        Assert.Single(log.Lines);

        isBroken.Value = false;
        app.Frame();
        Assert.Equal(["whole", "second"], app.Seen);

        isBroken.Value = true;
        app.Frame();
        // A fault in a later update leaves the last good look in place. With "broken state"
        // nothing even throws here, since InitState ran when the state began; with "broken build"
        // the new build fails and the old child stays.
        Assert.Equal(["whole", "second"], app.Seen);
    }

    [Fact]
    public void A_state_that_fails_to_follow_its_widget_does_not_take_its_brothers_along()
    {
        var name = new Atom<string>("whole");
        using var log = new WrittenLog();
        using var app = new PlayedApp(_ => new ColumnWidget(new Teller(name.Value, told), new Label(name.Value)));

        name.Value = "broken update";
        app.Frame();

        // The Teller has no child and so shows no label; the one seen here is its brother, which
        // took the new text in the same frame.
        Assert.Equal(["broken update"], app.Seen);
        Assert.Single(log.Lines);
    }

    [Fact]
    public void A_missing_view_is_reported_and_takes_no_room()
    {
        using var log = new WrittenLog();
        using var app = new PlayedApp(_ => new ColumnWidget(new ScrollGridFlow(new Label("first")) { ScrollBar = "ui/Missing" }, new Label("second")));

        // "first" lies inside the grid, so the grid goes on working without its scroll bar.
        Assert.Equal(["first", "second"], app.Seen);
        Assert.Contains("ui/Missing", Assert.Single(log.Lines).Exception!.Message);
    }

    [Fact]
    public void A_state_knows_which_view_shows_it()
    {
        var key = new GlobalKey<LabelState>();
        var second = new Atom<bool>(false);
        using var app = new PlayedApp(_ => new Label(second.Value ? "second" : "first") { Key = second.Value ? null : key });
        // The second widget has no key, so it gets a state of its own, while the view passes from
        // the first state to it.
        var first = key.CurrentState!;
        var view = first.MountedOn;
        Assert.NotNull(view);

        second.Value = true;
        app.Frame();

        Assert.Null(first.MountedOn);
        Assert.Null(key.CurrentState);
        Assert.Same(view, app.Find("second").Get<LabelView>());
    }

    // The offer may change under the finger. Nobody wants to buy what they have not seen.
    [Fact]
    public void A_press_on_one_state_does_not_become_a_click_on_the_next()
    {
        var offer = new Atom<string>("apples");
        var bought = new List<string>();
        // The key changes with the offer, so that "swords" gets a new state instead of taking over
        // the one that was pressed.
        using var app = new PlayedApp(_ => new Label(offer.Value) { Key = Key.Of(offer.Value), Clicked = () => bought.Add(offer.Value) });
        var place = PortraitColumn.Size / 2;

        app.Canvas.Handle(new PointerEvent(PointerAction.Press, place));
        offer.Value = "swords";
        app.Frame();
        app.Canvas.Handle(new PointerEvent(PointerAction.Release, place));
        Assert.Empty(bought);

        app.Tap("swords");
        Assert.Equal(["swords"], bought);
    }

    // A composing widget that tells of its life.
    sealed class Teller(string name, List<string> told) : Widget
    {
        public Widget? Child { get; init; }

        /// <summary>
        /// A constructor parameter can't be read through another instance, so these properties open
        /// it to the nested state.
        /// </summary>
        string Name => name;

        List<string> Told => told;

        protected override State CreateState(StateProvider states) => new TellerState();

        sealed class TellerState : HigherOrderState<Teller>
        {
            string Name => Widget.Name;

            protected override void InitState()
            {
                // Throws before it writes, so a state that fails to begin leaves no "init" in the
                // list.
                if (Name == "broken state")
                    throw new InvalidOperationException("It is broken");
                Widget.Told.Add($"init {Name}");
            }

            /// <summary>
            /// Widget is already the new one here, and only a change of name is told.
            /// </summary>
            protected override void DidUpdateWidget(Teller old)
            {
                if (Name == "broken update")
                    throw new InvalidOperationException("It is broken");
                if (Name != old.Name)
                    Widget.Told.Add($"{old.Name} becomes {Name}");
            }

            protected override void Dispose() => Widget.Told.Add($"dispose {Name}");

            protected override Widget Build(BuildContext context) => Name == "broken build"
                ? throw new InvalidOperationException("It can't be built")
                : Widget.Child ?? new Empty();
        }
    }

    sealed class Injected : StatefulWidget;

    sealed class InjectedState : HigherOrderState<Injected>
    {
        readonly ChildState child;

        /// <summary>
        /// Service is set after this constructor has run, so the child must be built later; if it
        /// were built here, it would show the empty default and not "sword".
        /// </summary>
        public InjectedState() => child = CreateChild(() => new Label(Service));

        public string Service { get; init; } = "";

        protected override Widget Build(BuildContext context) => new Label(((LabelState)child.Current).Text);
    }
}
