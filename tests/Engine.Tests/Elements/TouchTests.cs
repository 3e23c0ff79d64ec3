using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

public sealed class TouchTests
{
    readonly PlayedCanvas canvas = new();
    readonly List<string> seen = [];

    [Fact]
    public void A_mouse_hovers_and_then_does_what_a_finger_does()
    {
        Add("buy", 0);

        canvas.Move(50, 50);
        canvas.Press(50, 50);
        canvas.Move(60, 50);
        canvas.Release(60, 50);
        Assert.Equal(["buy enter", "buy down", "buy drag", "buy up", "buy click", "buy exit"], seen);

        canvas.Move(61, 50);
        canvas.Move(500, 50);
        Assert.Equal(["buy enter", "buy exit"], seen[6..]);
    }

    [Fact]
    public void Pressed_on_one_and_let_go_on_another_clicks_neither()
    {
        Add("buy", 0);
        Add("sell", 200);

        canvas.Press(50, 50);
        canvas.Move(250, 50);
        canvas.Release(250, 50);

        Assert.Equal(["buy enter", "buy down", "buy exit", "buy drag", "buy up"], seen);
    }

    [Fact]
    public void A_finger_that_comes_back_clicks_after_all()
    {
        Add("buy", 0);

        canvas.Press(50, 50);
        canvas.Move(250, 50);
        canvas.Move(50, 50);
        canvas.Release(50, 50);

        Assert.Equal(["buy enter", "buy down", "buy exit", "buy drag", "buy enter", "buy drag", "buy up", "buy click", "buy exit"], seen);
    }

    public static TheoryData<string, Action<Element>> WaysToGo => new()
    {
        { "hidden", element => element.IsShown = false },
        { "hidden with its page", element => element.Parent!.IsShown = false },
        { "removed", element => element.Remove() },
        { "destroyed", element => element.Destroy() },
        { "refusing", element => element.IsInteractable = false },
        { "refusing with its page", element => element.Parent!.IsInteractable = false },
        { "switched off", element => element.Get<Toucher>()!.IsEnabled = false },
    };

    [Theory]
    [MemberData(nameof(WaysToGo))]
    public void What_goes_while_it_is_held_gets_one_exit_at_once_and_no_click(string way, Action<Element> go)
    {
        var held = Add("buy", 0);
        canvas.Press(50, 50);

        go(held);
        Assert.True(seen is ["buy enter", "buy down", "buy exit"], way);

        canvas.Move(51, 50);
        canvas.Frame();
        canvas.Release(51, 50);
        Assert.Equal(3, seen.Count);
    }

    [Fact]
    public void A_click_may_destroy_what_was_clicked_and_the_next_tap_finds_what_was_behind()
    {
        Add("page", 0);
        var popup = Add("popup", 0);
        popup.Get<Toucher>()!.Clicked = popup.Destroy;

        canvas.Tap(50, 50);
        canvas.Tap(50, 50);

        Assert.Equal(["popup enter", "popup down", "popup up", "popup click", "popup exit", "page enter", "page down", "page up", "page click", "page exit"], seen);
    }

    [Theory]
    [InlineData(1920, 0.1f, 50, false)]
    [InlineData(1920, 0.5f, 50, true)]
    [InlineData(1920, 0.1f, 90, true)]
    [InlineData(100, 0.1f, 50, true)] // only a row of a list that closes up
    public void A_double_click_that_closes_a_page_spares_what_lies_behind_it(float height, float seconds, float x, bool counts)
    {
        Add("buy", 0);
        var page = Add("close", 0, height: height);
        page.Get<Toucher>()!.Clicked = page.Destroy;

        canvas.Tap(50, 50);
        canvas.Wait(seconds);
        canvas.Tap(x, 50);

        Assert.Equal(counts, seen.Contains("buy click"));
    }

    [Theory]
    [InlineData(50, false, "enter, down, up, click, exit")]
    [InlineData(50, true, "enter, down, up, click, exit")]
    [InlineData(500, false, "enter, down, exit, drag, up")]
    [InlineData(500, true, "enter, down, up, exit")]
    public void A_press_can_be_repeated_for_what_was_behind_and_ends_where_the_finger_took_it(float end, bool isOver, string expected)
    {
        Add("page", 0);
        var popup = Add("popup", 0);
        canvas.Press(50, 50);
        popup.Destroy();
        if (end != 50)
            canvas.Move(end, 50);
        if (isOver)
            canvas.Release(end, 50);
        seen.Clear();

        canvas.Root.RepeatPress();
        canvas.Release(end, 50);

        Assert.Equal(expected, string.Join(", ", seen).Replace("page ", ""));
    }

    // The second tap of a hasty player lands on a page that is already on its way out.
    [Fact]
    public void A_page_in_transition_takes_no_taps_and_still_covers_what_is_behind()
    {
        Add("behind", 0);
        var page = canvas.Root.Add(new Element());
        var open = page.Add(Box.At(0, 0, 100, 100));
        open.Add(new Toucher(seen, "open") { Clicked = () => page.IsInteractable = false });
        canvas.Frame();

        canvas.Tap(50, 50);
        canvas.Tap(50, 50);

        Assert.Single(seen, "open click");
        Assert.DoesNotContain(seen, line => line.StartsWith("behind"));
    }

    [Fact]
    public void Whoever_gets_the_press_gets_everything_up_to_the_release()
    {
        Add("buy", 0);

        Assert.Equal([true, true, true], [canvas.Press(50, 50), canvas.Move(500, 500), canvas.Release(500, 500)]);
        seen.Clear();
        Assert.Equal([false, false, false], [canvas.Press(500, 500), canvas.Move(50, 50), canvas.Release(50, 50)]);
        Assert.Empty(seen);
    }

    [Theory]
    [InlineData(50, 50, "label")] // in front of its neighbour
    [InlineData(150, 50, "behind")] // cut off there
    [InlineData(50, 250, "behind")] // nothing but glass in front
    [InlineData(50, 450, "turned")]
    [InlineData(150, 450, "")] // beside the turned one
    public void A_touch_goes_to_the_frontmost_thing_that_can_be_seen_and_touched(float x, float y, string expected)
    {
        Add("behind", 0, 0, 200, 300);
        var window = canvas.Root.Add(Box.At(0, 0, 100, 100));
        window.Clip = new Edges(0);
        var card = window.Add(Box.At(0, 0, 200, 100));
        card.Add(new Toucher(seen, "label"));
        card.Add(new Element { CatchesTouches = true }); // a picture on it goes with the card
        canvas.Root.Add(Box.At(0, 200, 100, 100));
        Add("faded out", 0, 0, 200, 300).Alpha = 0;
        var turned = Add("turned", 0, 340, 200, 20);
        turned.Rotation = 90;
        turned.Shift = new Vector2(60, 60);
        canvas.Frame();

        canvas.Press(x, y);

        Assert.Equal(expected, seen.FirstOrDefault()?.Replace(" enter", "") ?? "");
    }

    [Fact]
    public void A_backdrop_covers_the_whole_of_a_wide_window_even_from_inside_a_small_panel()
    {
        canvas.Window = new Vector2(3000, 1920);
        Add("behind", 0);
        var panel = canvas.Root.Add(Box.Sized(300, 300));
        panel.Scale = new Vector2(0.85f);
        panel.Add(new Backdrop());
        canvas.Frame();

        Assert.True(canvas.Press(50, 50));
        Assert.Empty(seen);
    }

    Element Add(string name, float left, float bottom = 0, float width = 100, float height = 100)
    {
        var element = canvas.Root.Add(new Element()).Add(Box.At(left, bottom, width, height));
        element.Add(new Toucher(seen, name));
        canvas.Frame();
        return element;
    }
}
