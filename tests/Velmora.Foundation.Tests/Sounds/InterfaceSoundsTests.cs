/*
 * Checks which sounds buttons, sequences, screens and popups ask for. The SoundEffectModule runs
 * in a TestInterface without any sound files, so each request ends as an error in the log, and
 * Heard turns these errors back into names. The order of the names is the order of the requests.
 * An error of another kind would show up in the same list and fail the test.
 */
using Engine.Canvas.Sequences;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Velmora.Foundation.Tests.Screens;
using Velmora.Foundation.Tests.UI;
using Velmora.Sounds;

namespace Velmora.Foundation.Tests.Sounds;

public sealed class InterfaceSoundsTests : IDisposable
{
    /// <summary>
    /// One button for each case: "plain" names no sound, "lid" chooses one by is_open, and "locked"
    /// can't be used until is_open is true. The sequence waits 0.2 seconds before its sound.
    /// </summary>
    const string Chest = """
        <view class="ChestView" size="400 600">
          <box name="plain" at="t" size="400 100" on="open"/>
          <box name="lid" at="t 0 200" size="400 100" on="open" sound="{is_open ? toggle_off : toggle_on}"/>
          <box name="locked" at="t 0 400" size="400 100" on="open" enabled="{is_open}"/>
          <sequence name="appear"> <wait interval="0.2"/> <sound name="star"/> </sequence>
        </view>
        """;

    readonly TestInterface ui = new(static host => [new SoundEffectModule(host.Sounds, host.Canvas)], ("ui/Chest.xml", Chest));

    // This game has no sounds at all, so the log names each one that should be heard as missing.
    IEnumerable<string> Heard => ui.App.Errors.Select(error => error.Replace("Sound - ", "").Replace(" was not found", ""));

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Buttons_sound_as_their_view_files_say_and_refuse_aloud()
    {
        var chest = new ChestData();
        ui.Screens.Push(TestInterface.Page("chest", new Chest(chest)));
        ui.App.Host.Frame();
        foreach (var button in new[] { "plain", "lid", "locked" })
            ui.Tap(button);
        // The test opens the chest itself and lets a frame pass, so that the view has taken up the
        // new value before the next tap.
        chest.IsOpen.Value = true;
        ui.App.Host.Frame();
        ui.Tap("lid");
        // The sequence belongs to the view, which is the parent of the button.
        ui.Canvas.Find("plain")!.Parent!.Get<AnimationSequence>()!.Play();
        // Longer than the wait of 0.2 seconds in the sequence, so the star is reached.
        ui.Wait(0.3);
        // In order: the screen pushed, "plain" with the usual sound, the closed lid, the refusal
        // of "locked", the open lid, and the sequence.
        Assert.Equal(["screen_change", "press", "toggle_on", "deny", "toggle_off", "star"], Heard);
    }

    [Fact]
    public void Popups_are_heard_when_they_come_and_go()
    {
        ui.Screens.Push(new Route(new RouteSettings("shop", ModalType.Popup), static (_, _, _) => new Empty()));
        ui.App.Host.Frame();
        ui.Screens.Pop();
        ui.App.Host.Frame();
        // A popup has sounds of its own, and the "screen_change" of a full screen is not among
        // them.
        Assert.Equal(["popup_open", "popup_close"], Heard);
    }
}
