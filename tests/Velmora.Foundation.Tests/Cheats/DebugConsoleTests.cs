/*
 * Drives the debug console through taps, as a tester would, and compares the texts on screen with
 * the properties the game holds. The constructor adds the console's button to the canvas; the test
 * registers its cheats, opens the console and reads values back through ValueOf.
 */
using Velmora.Cheats;
using Velmora.Foundation.Tests.Screens;
using Velmora.GameProperties;

namespace Velmora.Foundation.Tests.Cheats;

public sealed class DebugConsoleTests : IDisposable
{
    readonly TestInterface ui = new();

    public DebugConsoleTests() => new DebugConsoleUI(ui.App.Console).AddButton(ui.Canvas, ui.App.Host.Assets);

    GamePropertiesModel Properties => ui.App.Get<GamePropertiesModel>();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Testers_switch_count_and_press_and_always_see_what_the_game_holds()
    {
        var cheats = ui.App.Get<ICheatGamePropertiesRegistry>();
        cheats.Register(new BoolGamePropertyName("Immortal", true));
        cheats.Register((IntGamePropertyName)"Mission");
        cheats.Register("Squad", static () => 5, null);
        var presses = 0;
        ui.App.Get<ICheatButtonsRegistry>().RegisterAction("Win", () => presses++);

        ui.App.Host.Frame();
        ui.Tap("debug");
        ui.Wait(0.3);
        Assert.Equal(["on", "0", "5"], new[] { "Immortal", "Mission", "Squad" }.Select(ValueOf));
        ui.Tap("Immortal");
        ui.Tap("Win");
        Assert.Equal(("off", false, 1), (ValueOf("Immortal"), Properties.Get(new BoolGamePropertyName("Immortal", true)), presses));

        ui.Tap("Mission");
        ui.Wait(0.3);
        // Two steps of 10 and one of -1 take the count from 0 to 19.
        foreach (var step in new[] { "+10", "+10", "-1" })
            ui.Tap(step);
        Assert.Contains("Mission: 19", ui.Texts);
        Assert.Equal(("19", 19), (ValueOf("Mission"), Properties.Get((IntGamePropertyName)"Mission")));
    }

    /// <summary>
    /// Relies on a value being listed directly after its name. The match is exact, so the heading
    /// "Mission: 19" is not mistaken for the row "Mission".
    /// </summary>
    string ValueOf(string name) => ui.Texts.SkipWhile(text => text != name).ElementAt(1);
}
