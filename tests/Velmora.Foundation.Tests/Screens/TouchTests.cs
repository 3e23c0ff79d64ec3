/*
 * Checks which element a touch finds, and when a finger counts as touching the world instead of
 * the interface. A ground that catches touches lies behind a picture of which only the left half
 * is filled. Hit asks the raycast directly, while Tap sends pointer events through the host and
 * reads FingerInput after each frame.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Velmora.Scripts;

namespace Velmora.Foundation.Tests.Screens;

public sealed class TouchTests : IDisposable
{
    readonly TestInterface ui = new(("art/Art.xml", """<art><drawing name="left"><shape path="M0 0 H50 V100 H0Z" fill="white"/></drawing></art>"""));
    readonly Picture picture;

    public TouchTests()
    {
        ui.Canvas.Add(new Element { Name = "ground", CatchesTouches = true });
        picture = ui.Canvas.Add(new Picture(ui.App.Host.Assets.Load<Theme>("ui/Theme").Pictures) { Key = "left", Width = 200, Height = 200, CatchesTouches = true });
        picture.Add(new ImageAlphaHitThreshold());
        ui.App.Host.Frame();
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Touches_pass_through_the_transparent_part_of_a_picture()
    {
        // At 480 the point is on the filled left half, at 600 on the empty right half, where the
        // touch falls through to the ground.
        Assert.Same(picture, Hit(480));
        Assert.Equal("ground", Hit(600)?.Name);
        // The filter leaves out the picture, so the same point now finds what is behind it.
        Assert.Equal("ground", Hit(480, element => element != picture)?.Name);
    }

    [Fact]
    public void A_finger_on_the_world_is_followed_and_one_on_the_interface_is_not()
    {
        var finger = new FingerInput(ui.App.Host.Input);
        Assert.Equal([FingerState.None, FingerState.None, FingerState.None], Tap(finger));

        // The picture stays, but the finger at (100, 100) is beside it, so with the ground gone
        // nothing catches the touch.
        ui.Canvas.Find("ground")!.Destroy();
        Assert.Equal([FingerState.Down, FingerState.Pressed, FingerState.Up], Tap(finger));
        // No frame has passed since Up was read, and a second reading already gives None: the end
        // of a touch is told once.
        Assert.Equal(FingerState.None, finger.GetFingerState(out _));
    }

    Element? Hit(float x, Predicate<Element>? filter = null)
    {
        UiRaycastUtility.Raycast(ui.Canvas, new Vector2(x, 960), out var hit, filter);
        return hit;
    }

    FingerState[] Tap(FingerInput finger)
    {
        return [After(PointerAction.Press), After(PointerAction.Move), After(PointerAction.Release)];

        FingerState After(PointerAction action)
        {
            ui.App.Host.Input.Add(new PointerEvent(action, new Vector2(100, 100)));
            ui.App.Host.Frame();
            return finger.GetFingerState(out _);
        }
    }
}
