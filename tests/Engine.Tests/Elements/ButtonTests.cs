/*
 * Plays touches on a canvas to check when a button clicks and when it looks pressed. The button is
 * 100 by 100 in the lower left corner of a page, so every touch at 50, 50 hits its middle, and the
 * constructor runs one frame before the first touch.
 */
using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

public sealed class ButtonTests
{
    readonly PlayedCanvas canvas = new();
    readonly Element page;
    readonly Button button;
    int clicks;

    public ButtonTests()
    {
        page = canvas.Root.Add(new Element());
        button = page.Add(Box.At(0, 0, 100, 100)).Add(new Button());
        button.Clicked += () => clicks++;
        canvas.Frame();
    }

    [Fact]
    public void Fast_taps_all_count()
    {
        // No call of Frame stands between the first two taps, so neither may swallow the other.
        canvas.Tap(50, 50);
        canvas.Tap(50, 50);
        canvas.Frame();
        canvas.Tap(50, 50);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void It_refuses_while_it_or_anything_around_it_does()
    {
        button.IsInteractable = false;
        canvas.Tap(50, 50);
        button.IsInteractable = true;
        page.IsInteractable = false;
        canvas.Tap(50, 50);
        Assert.Equal(0, clicks);

        page.IsInteractable = true;
        // Being willing at the press is not enough: the button is switched off before the release,
        // and that must not click either.
        canvas.Press(50, 50);
        button.IsInteractable = false;
        canvas.Release(50, 50);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Even_the_shortest_tap_is_seen_while_the_game_is_paused()
    {
        canvas.Clock.IsPaused = true;
        canvas.Tap(50, 50);
        // The finger is already gone, but the box still looks pressed after 0.06 s and is up again
        // by 0.19 s. The canvas clock is paused, so this cannot depend on it.
        canvas.Wait(0.06f);
        Assert.True(button.Element.IsBoxPressed);

        canvas.Wait(0.13f);
        Assert.False(button.Element.IsBoxPressed);
        Assert.Equal(Vector2.Zero, button.Element.ContentShift);
    }

    [Fact]
    public void One_that_was_hidden_under_the_finger_comes_back_up()
    {
        canvas.Press(50, 50);
        canvas.Wait(0.1f);
        Assert.True(button.Element.IsBoxPressed);

        // Hidden and shown again with no frame between and no release: the button has to let go at
        // the hiding itself, as a later look would find the page shown.
        page.IsShown = false;
        page.IsShown = true;
        canvas.Frame();

        Assert.False(button.Element.IsBoxPressed);
        Assert.False(button.IsPressed);
    }
}
