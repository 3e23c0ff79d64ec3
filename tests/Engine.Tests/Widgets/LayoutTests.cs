/*
 * Checks where widgets put their children, how sizes add up, and how scrolls, fades and sheets
 * behave over time. Each played test builds a PlayedApp from a function; atoms read in that
 * function make it build again when they change, and app.Frame or app.Wait then lets the change
 * take effect. Labels stand for content because their text becomes the name of their element, by
 * which app.Find and app.Seen report it. Places turns these elements into text that can be
 * compared.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;

namespace Engine.Tests.Widgets;

public sealed class LayoutTests
{
    // Places are left, top, width and height in a window of 1080 x 1920.
    public static TheoryData<string, Widget, string> Layouts => new()
    {
        { "a row packs its children", new RowWidget(Box("a"), Box("b")) { Gap = 20 }, "a 430 935 100 50, b 550 935 100 50" },
        { "nothing takes no gap", new RowWidget(Box("a"), new Empty(), Box("b")) { Gap = 20 }, "a 430 935 100 50, b 550 935 100 50" },
        { "a filled row packs to its end", new RowWidget(Box("a"), Box("b")) { Fills = true, Align = Alignment.End }, "a 880 935 100 50, b 980 935 100 50" },
        { "a child of any size takes the rest", new ColumnWidget(Box("a"), new Label("b"), Box("c")) { Fills = true }, "a 490 0 100 50, b 0 50 1080 1820, c 490 1870 100 50" },
        { "a spacer keeps room", new ColumnWidget(Box("a"), new Spacer(height: 30), Box("b")), "a 490 895 100 50, b 490 975 100 50" },
        { "a stack centres", new StackWidget(new Label("a"), Box("b")), "a 0 0 1080 1920, b 490 935 100 50" },
        { "a container aligns", new Container(Box("a")) { Width = 300, Align = Alignment.Start, VerticalAlign = Alignment.End }, "a 390 1870 100 50" },
        { "a grid goes on below", new GridFlow(Box("a"), Box("b"), Box("c")) { MaxPerLine = 2, Gap = 10, LineGap = 30 }, "a 435 895 100 50, b 545 895 100 50, c 435 975 100 50" },
        { "a grid aligns its last line", new GridFlow(Box("a"), Box("b"), Box("c")) { MaxPerLine = 2, Align = Alignment.Centre, Fills = true }, "a 440 0 100 50, b 540 0 100 50, c 490 50 100 50" },
        { "a scroll starts at the top", new ScrollGridFlow(Box("a"), Box("b"), Box("c")) { MaxAcross = 2, Padding = new Edges(18, 54, 18, 0) }, "a 18 54 100 50, b 118 54 100 50, c 18 104 100 50" },
        { "a scroll can be narrow", new ScrollList(new Label("a") { Size = WidgetSize.Free with { MinHeight = 40, MaxHeight = 40 } }) { MaxCrossExtent = 500 }, "a 290 0 500 40" },
        { "a scroll can run to the right", new ScrollGridFlow(Box("a"), Box("b"), Box("c")) { MaxAcross = 2, IsHorizontal = true }, "a 0 0 100 50, b 100 0 100 50, c 0 50 100 50" },
    };

    /// <summary>
    /// Two boxes of 100 with a gap of 20 take 220, so the row starts at (1080 - 220) / 2 = 430 and
    /// the second box at 550. An Empty child adds neither room nor a gap. In a filled column, a
    /// label of free size gets what two boxes of 50 leave: 1920 - 100 = 1820.
    /// </summary>
    [Theory]
    [MemberData(nameof(Layouts))]
    public void Children_get_their_places(string rule, Widget widget, string places)
    {
        using var app = new PlayedApp(_ => widget);

        Assert.True(places == Places(app), $"{rule}: {Places(app)}");
    }

    /// <summary>
    /// Sizes add up along the direction of layout, and the largest counts across it. The padded
    /// grid has two lines: 2 x 100 + 2 = 202 wide and 2 x 50 + 5 + 2 = 107 high. Filling keeps the
    /// least width and lifts the limit on the greatest, while a scroll is free whatever it holds.
    /// </summary>
    public static TheoryData<Widget, WidgetSize> Sizes => new()
    {
        { new Empty(), default },
        { new ColumnWidget(Box("a"), Box("b")) { Gap = 10 }, WidgetSize.Fixed(100, 110) },
        { new RowWidget(Box("a"), new Empty(), Box("b")) { Gap = 10 }, WidgetSize.Fixed(210, 50) },
        { new RowWidget(Box("a")) { Fills = true }, new WidgetSize(100, float.PositiveInfinity, 50, 50) },
        { new GridFlow(Box("a"), Box("b"), Box("c")) { MaxPerLine = 2, LineGap = 5, Padding = new Edges(1) }, WidgetSize.Fixed(202, 107) },
        { new ScrollList(Box("a")), WidgetSize.Free },
    };

    [Theory]
    [MemberData(nameof(Sizes))]
    public void Sizes_add_up(Widget widget, WidgetSize size)
    {
        var key = new GlobalKey<State>();
        // Empty gets no key, so CurrentState is null and the size falls back to default.
        widget.Key = widget is Empty ? null : key;
        using var app = new PlayedApp(_ => widget);

        Assert.Equal(size, key.CurrentState?.Size ?? default);
    }

    /// <summary>
    /// Heights add up, 200 + 300 and 200 + 500. For widths the larger minimum, 400, and the smaller
    /// maximum, 800, count.
    /// </summary>
    [Fact]
    public void A_frame_grows_with_what_it_holds()
    {
        var frame = new WidgetSize(300, 800, 200, 200);
        var content = new WidgetSize(400, 1000, 300, 500);

        Assert.Equal(new WidgetSize(400, 800, 500, 700), frame.Above(content));
    }

    /// <summary>
    /// Keys by name let the boxes be told apart when the first one goes. The 59 left are 2950 high,
    /// so the scroll can still reach 2950 - 1920 = 1030 and the offset of 1000 remains valid.
    /// </summary>
    [Fact]
    public void A_scroll_stays_where_it_is_when_its_list_changes()
    {
        var names = new Atom<string[]>([.. Enumerable.Range(0, 60).Select(i => $"{i}")]);
        using var app = new PlayedApp(_ => new ScrollList(names.Value.Select(name => Box(name, name))));
        var scroll = FindScroll(app.Canvas)!;
        scroll.Offset = 1000;

        names.Value = [.. names.Value.Skip(1)];
        app.Frame();

        Assert.Equal(1000, scroll.Offset);
        Assert.Equal(59, app.Seen.Count());
    }

    [Fact]
    public void A_long_list_has_views_only_for_what_is_in_sight_and_scrolls_as_if_it_had_all()
    {
        using var app = new PlayedApp(_ => new ScrollGridFlow(Enumerable.Range(0, 1000).Select(i => Box($"{i}"))) { MaxAcross = 4, LineGap = 10 });
        var scroll = FindScroll(app.Canvas)!;
        Assert.Equal(250 * 60 - 10 - PortraitColumn.Size.Y, scroll.Range);

        foreach (var line in (int[])[100, 0, 249, 30])
        {
            scroll.Offset = line * 60;
            app.Frame();
            app.Frame();
            Assert.InRange(app.Seen.Count(), 4 * 32, 4 * 50);
            Assert.Contains($"{line * 4} 0 {line * 60 - scroll.Offset} 100 50", Places(app));
        }
    }

    /// <summary>
    /// Boxes are taken from the front, so 998 and 999 remain the end. With 950 gone, the content
    /// shrinks from 50000 to 2500 while the scroll stands at its old end, and a single frame must
    /// bring the last box to 1920 - 50 = 1870.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(500)]
    [InlineData(950)]
    public void A_long_list_that_becomes_shorter_at_its_end_shows_the_new_end_at_once(int gone)
    {
        var names = new Atom<string[]>([.. Enumerable.Range(0, 1000).Select(i => $"{i}")]);
        using var app = new PlayedApp(_ => new ScrollList(names.Value.Select(name => Box(name, name))));
        var scroll = FindScroll(app.Canvas)!;
        scroll.Offset = scroll.Range;
        app.Frame();
        app.Frame();

        names.Value = names.Value[gone..];
        app.Frame();

        Assert.EndsWith("998 0 1820 100 50, 999 0 1870 100 50", Places(app));
    }

    /// <summary>
    /// The new key gives the list a new state, so the old offset is not carried over although the
    /// boxes are the same.
    /// </summary>
    [Fact]
    public void Every_new_list_begins_at_its_top()
    {
        var tab = new Atom<string>("items");
        using var app = new PlayedApp(_ => new ScrollList(Enumerable.Range(0, 100).Select(i => Box($"{i}"))) { Key = Key.Of(tab.Value) });
        FindScroll(app.Canvas)!.Offset = 1000;
        app.Frame();

        tab.Value = "heroes";
        app.Frame();

        Assert.Equal(0, FindScroll(app.Canvas)!.Offset);
    }

    /// <summary>
    /// At 0.1 of 0.2 seconds both children are seen. After the way back the gear is still the same
    /// element, so hiding it did not destroy it.
    /// </summary>
    [Fact]
    public void A_cross_fade_keeps_the_hidden_child()
    {
        var showsSecond = new Atom<bool>(false);
        using var app = new PlayedApp(_ => new CrossFade(new Label("gear"), new Label("model")) { ShowsSecond = showsSecond.Value, Seconds = 0.2f, ReverseSeconds = 0.1f });
        var gear = app.Find("gear");
        Assert.Equal(["gear"], app.Seen);

        showsSecond.Value = true;
        app.Wait(0.1f);
        Assert.Equal(["gear", "model"], app.Seen);
        app.Wait(0.2f);
        Assert.Equal(["model"], app.Seen);
        showsSecond.Value = false;
        app.Wait(0.2f);

        Assert.Equal(["gear"], app.Seen);
        Assert.Same(gear, app.Find("gear"));
    }

    /// <summary>
    /// The tab returns to daily while the first fade is half done. The end of the fades must leave
    /// the state that the key named after the return.
    /// </summary>
    [Fact]
    public void A_switcher_fades_to_whatever_takes_the_childs_place()
    {
        var tab = new Atom<string>("daily");
        var daily = new GlobalKey<LabelState>();
        using var app = new PlayedApp(_ =>
            new AnimatedSwitcher(new Label(tab.Value) { Key = tab.Value == "daily" ? daily : null }) { Seconds = 0.2f, ReverseSeconds = 0.2f });

        tab.Value = "weekly";
        app.Wait(0.1f);
        Assert.Equal(["daily", "weekly"], app.Seen);
        tab.Value = "daily";
        app.Frame();
        var newest = daily.CurrentState;
        app.Wait(0.3f);

        Assert.Equal(["daily"], app.Seen);
        Assert.Same(newest, daily.CurrentState);
    }

    /// <summary>
    /// The sheet starts 300 high and pointer positions count upwards, so 280 is just below its
    /// upper edge. A short pull of 100 falls back to 300, one of 1400 opens the sheet to the full
    /// 1920, and a swipe down closes it with one dismissal. A new key then starts again at 300.
    /// </summary>
    [Theory]
    [InlineData(-250, 0, true)]
    [InlineData(-400, 0, true)]
    [InlineData(100, 300, false)]
    [InlineData(1400, 1920, false)]
    public void A_sheet_is_pulled_up_or_swiped_away_by_its_handle(int way, int height, bool isDismissed)
    {
        var dismissals = 0;
        var name = new Atom<string>("first");
        using var app = new PlayedApp(_ => new DismissibleDialog(new Label("list"), () => dismissals++) { Key = Key.Of(name.Value) });
        app.Wait(1);

        var handle = new Vector2(540, 280);
        app.Canvas.Handle(new PointerEvent(PointerAction.Press, handle));
        app.Canvas.Handle(new PointerEvent(PointerAction.Move, handle + new Vector2(0, way)));
        app.Canvas.Handle(new PointerEvent(PointerAction.Release, handle + new Vector2(0, way)));
        app.Wait(1);

        Assert.Equal(height, app.Find("list").Parent!.Parent!.Frame.Height);
        Assert.Equal(isDismissed ? 1 : 0, dismissals);

        name.Value = "next";
        app.Wait(1);
        Assert.Equal(300, app.Find("list").Parent!.Parent!.Frame.Height);
    }

    /// <summary>
    /// Searches depth first and returns null when there is no scroll.
    /// </summary>
    static Scroll? FindScroll(Element element) => element as Scroll ?? element.Children.Select(FindScroll).FirstOrDefault(found => found != null);

    static Label Box(string name, string? key = null) => new(name) { Size = WidgetSize.Fixed(100, 50), Key = key == null ? null : Key.Of(key) };

    static string Places(PlayedApp app) => string.Join(", ", app.Seen.Select(name =>
    {
        var element = app.Find(name);
        // The upper left corner is at the element's full height, as y grows upwards; taking it
        // from 1920 gives the distance from the top.
        var corner = Vector2.Transform(new Vector2(0, element.Frame.Height), element.ToCanvas);
        return $"{name} {corner.X} {1920 - corner.Y} {element.Frame.Width} {element.Frame.Height}";
    }));
}
