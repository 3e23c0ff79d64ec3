/*
 * Checks that a screen made by UiDynamicContext.Get shows one widget for each Wound in the
 * context. Add, Remove, Reserve and Clear change the context, and the next frame brings the screen
 * up to date. The tests compare two things: ui.Texts, which is what can be seen now, and born, to
 * which each WoundState adds its text once when it begins. A text missing from born therefore
 * means that an old state was kept.
 */
using Engine.Canvas;
using Engine.Widgets;

namespace Velmora.Foundation.Tests.Screens;

public sealed class UiDynamicContextTests : IDisposable
{
    readonly TestInterface ui = new();
    readonly UiDynamicContext context = new();
    readonly List<string> born = [];

    public UiDynamicContextTests()
    {
        // Added before the screen exists, to show that the screen also takes up what is already
        // there.
        Add("first");
        ui.Screens.Push(TestInterface.Page("battle", context.Get((Wound wound) => new WoundWidget(wound, born))));
        ui.App.Host.Frame();
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_screen_follows_what_the_world_adds_and_removes()
    {
        var second = Add("second");
        Add("third");
        ui.App.Host.Frame();
        Assert.Equal(["first", "second", "third"], ui.Texts);

        context.Remove(second);
        // Removing what is no longer there does nothing.
        context.Remove(second);
        ui.App.Host.Frame();
        Assert.Equal(["first", "third"], ui.Texts);
        // born is a history, so the removed one stays in it.
        Assert.Equal(["first", "second", "third"], born);
    }

    [Fact]
    public void Data_that_is_used_again_in_the_same_frame_keeps_its_state_and_is_shown_anew_in_front()
    {
        var wound = Add("second");
        Add("third");
        ui.App.Host.Frame();

        // Removed and added between two frames, the wound keeps its state: "fourth" is shown but
        // never born. Its place is lost, though, and it comes last, which is in front.
        context.Remove(wound);
        wound.Text = "fourth";
        context.Add(wound);
        ui.App.Host.Frame();

        Assert.Equal(["first", "third", "fourth"], ui.Texts);
        Assert.Equal(["first", "second", "third"], born);
    }

    [Fact]
    public void Reserved_data_has_its_state_but_is_not_seen_and_cleared_data_is_gone()
    {
        context.Reserve(new Wound { Text = "later" });
        ui.App.Host.Frame();
        Assert.Equal(["first"], ui.Texts);
        // The state begins at once, although nothing of it is shown yet.
        Assert.Equal(["first", "later"], born);

        // Clear takes the reserved wound along with the shown one, so "later" doesn't turn up
        // afterwards.
        context.Clear<Wound>();
        Add("next");
        ui.App.Host.Frame();
        Assert.Equal(["next"], ui.Texts);
    }

    [Fact]
    public void The_same_data_is_not_added_twice()
    {
        var wound = Add("second");
        Assert.Equal("Item already added", Assert.Throws<InvalidOperationException>(() => context.Add(wound)).Message);
        ui.App.Host.Frame();
        // The refused second Add leaves the first one as it was.
        Assert.Equal(["first", "second"], ui.Texts);
    }

    Wound Add(string text)
    {
        var wound = new Wound { Text = text };
        context.Add(wound);
        return wound;
    }
}

sealed class Wound : IUiDynamicData
{
    public string Text { get; set; } = "";
}

sealed class WoundWidget(Wound wound, List<string> born) : StatefulWidget
{
    public Wound Wound => wound;

    public List<string> Born => born;
}

sealed class WoundState : ViewState<WoundWidget>
{
    public override WidgetViewReference View => new("Wound", () => new Text(Context.App.TextStyle).Add(new WoundView()));

    /// <summary>
    /// Runs once for each state and not for each drawing, which is what makes Born a count of
    /// states.
    /// </summary>
    protected override void InitState() => Widget.Born.Add(Widget.Wound.Text);

    sealed class WoundView : View<WoundState>
    {
        /// <summary>
        /// Reads the text anew at each rendering, so a changed Wound shows its new text without a
        /// new state.
        /// </summary>
        protected override void Render() => ((Text)Element).SetContent(State.Widget.Wound.Text);
    }
}
