using Engine.Widgets;
using Engine.Widgets.Layout;
using Xunit;

namespace Velmora.Foundation.Tests.Screens;

public sealed class UiDynamicContextTests : IDisposable
{
    readonly TestInterface ui = new();
    readonly UiDynamicContext context = new();
    readonly List<string> born = [];

    public UiDynamicContextTests()
    {
        Add("first");
        ui.Screens.Push(TestInterface.Page("battle", new ColumnWidget(context.Get((Wound wound) => new WoundWidget(wound.Text, born)))));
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
        context.Remove(second);
        ui.App.Host.Frame();
        Assert.Equal(["first", "third"], ui.Texts);
        Assert.Equal(["first", "second", "third"], born);
    }

    [Fact]
    public void Data_that_is_used_again_in_the_same_frame_gets_a_new_state()
    {
        var wound = Add("second");
        ui.App.Host.Frame();

        context.Remove(wound);
        wound.Text = "third";
        context.Add(wound);
        ui.App.Host.Frame();

        Assert.Equal(["first", "second", "third"], born);
    }

    [Fact]
    public void The_same_data_is_not_added_twice()
    {
        var wound = Add("second");
        Assert.Equal("Item already added", Assert.Throws<InvalidOperationException>(() => context.Add(wound)).Message);
        ui.App.Host.Frame();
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

sealed class WoundWidget(string text, List<string> born) : StatefulWidget
{
    public string Text => text;

    public List<string> Born => born;
}

sealed class WoundState : HigherOrderState<WoundWidget>
{
    protected override void InitState() => Widget.Born.Add(Widget.Text);

    protected override Widget Build(BuildContext context) => new TextWidget(Widget.Text);
}
