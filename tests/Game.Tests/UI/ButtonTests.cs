using Engine.Canvas;
using Game.UI.Scripts;

namespace Game.Tests.UI;

public sealed class ButtonTests : IDisposable
{
    readonly PlayedInterface played = new();
    readonly Element page;
    readonly Element place;
    readonly List<string> heard = [];

    public ButtonTests()
    {
        page = played.Canvas.Column.Add(new Element());
        place = page.Add(new Element { Width = 200, Height = 100 });
        played.Frame();
    }

    public void Dispose() => played.Dispose();

    [Fact]
    public void Holding_repeats_faster_and_faster_and_begins_anew_with_the_next_press()
    {
        var button = AddCustomButton();
        var pressed = 0.0;
        var times = new List<double>();
        button.OnPress += () => pressed = played.Clock.UnscaledTime;
        button.OnHold += () => times.Add(played.Clock.UnscaledTime - pressed);

        played.Clock.IsPaused = true;
        for (var press = 0; press < 2; press++)
        {
            times.Clear();
            played.Press(place);
            played.Wait(1.43);
            played.Lift();
            played.Wait(0.5);
            Assert.All(new[] { 1, 1.15, 1.25, 1.3, 1.35 }.Zip(times), pair => Assert.InRange(pair.Second, pair.First - 0.01, pair.First + 0.03));
            Assert.Equal(6, times.Count);
        }
    }

    [Theory]
    [InlineData("lifted")]
    [InlineData("moved away and lifted")]
    [InlineData("disabled")]
    [InlineData("page disabled")]
    [InlineData("hidden")]
    [InlineData("page hidden")]
    [InlineData("gone")]
    [InlineData("moved away, then gone")]
    public void A_held_button_is_released_once_whatever_happens_to_it(string end)
    {
        var button = AddCustomButton();
        played.Press(place);
        played.Wait(1.05);
        Assert.Equal(["enter", "press", "hold"], heard);

        if (end.StartsWith("moved away", StringComparison.Ordinal))
            played.MoveAway();
        switch (end)
        {
            case "disabled":
                button.IsInteractable = false;
                break;
            case "page disabled":
                page.IsInteractable = false;
                break;
            case "hidden":
                place.IsShown = false;
                break;
            case "page hidden":
                page.IsShown = false;
                break;
            case "gone" or "moved away, then gone":
                page.Destroy();
                break;
        }
        if (end.EndsWith("lifted", StringComparison.Ordinal))
            played.Lift();
        played.Frame();
        Assert.Single(heard, "release");

        played.Lift();
        played.Wait(1.5);
        Assert.Single(heard, "release");
        Assert.Single(heard, "hold");
    }

    [Fact]
    public void One_that_works_only_once_waits_for_the_finger_to_leave()
    {
        AddCustomButton().InvokeOnlyOnce = true;
        for (var press = 1; press <= 2; press++)
        {
            played.Press(place);
            played.Wait(5);
            played.Lift();
            Assert.Equal(press, heard.Count(word => word == "hold"));
        }
    }

    [Fact]
    public void A_disabled_one_is_silent()
    {
        AddCustomButton().IsInteractable = false;
        played.Press(place);
        played.Wait(1.5);
        played.Lift();
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData("tap", "click")]
    [InlineData("tap tap", "double")]
    [InlineData("tap tap tap", "double click")]
    [InlineData("tap wait tap", "click click")]
    [InlineData("press", "")]
    public void Two_quick_taps_are_one_double_tap(string doing, string reported)
    {
        var input = place.Add(new ButtonDoubleInput());
        input.OnButtonClick = () => heard.Add("click");
        input.OnButtonDouble = () => heard.Add("double");
        foreach (var step in doing.Split(' '))
            if (step == "tap")
                played.Tap(place);
            else if (step == "press")
                played.Press(place);
            else
                played.Wait(1.1);
        played.Wait(1.1);
        Assert.Equal(reported, string.Join(' ', heard));
    }

    CustomButton AddCustomButton()
    {
        var button = place.Add(new CustomButton());
        button.OnEnter += () => heard.Add("enter");
        button.OnPress += () => heard.Add("press");
        button.OnHold += () => heard.Add("hold");
        button.OnRelease += () => heard.Add("release");
        button.OnExit += () => heard.Add("exit");
        return button;
    }
}
