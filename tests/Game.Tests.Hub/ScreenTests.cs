/*
 * Takes every hub screen through three trials: leaving it early or late, leaving it alone until it
 * stops allocating, and reading its numbers in two languages. HubScreens opens the screens and
 * LeaveAll brings the game back to the hub between them. Faults are collected and asserted at the
 * end, so one bad screen does not hide the others.
 */
using System.Text.RegularExpressions;
using Engine.Canvas;
using Engine.Hosting;
using Velmora.Localization;

namespace Game.Tests.Hub;

public sealed class ScreenTests
{
    [Fact]
    public void Every_screen_opens_and_lets_the_player_go_however_hasty_they_are()
    {
        using var game = new WholeGame(preset: "late");
        var screens = new HubScreens(game);
        var faults = new List<string>();
        // 60 frames let a screen open fully, twice to cover reopening; 12 and 3 leave it while it
        // may still be opening. That is why only the long waits demand that something has opened.
        foreach (var screen in HubScreens.All)
            foreach (var frames in new[] { 60, 60, 12, 3 })
            {
                screens.Open(screen);
                game.RunFrames(frames);
                if (frames > 12 && HubScreens.IsHubFree)
                    faults.Add($"{screen.Name} opened nothing");
                screens.LeaveAll();
                if (!HubScreens.IsHubFree || !game.Sees("start"))
                    faults.Add($"{screen.Name} does not let the player go after {frames} frames");
                faults.AddRange(game.Errors.Select(error => $"{screen.Name}: {error}"));
                // Emptied each round, so that an error is charged to one screen only.
                game.Errors.Clear();
            }
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_screen_left_alone_comes_to_allocate_nothing_and_nobody_s_figure_is_made_twice()
    {
        using var game = new WholeGame(preset: "late");
        var level = Log.Level;
        // Keeps lesser log messages from adding to the measured bytes.
        Log.Level = LogLevel.Error;
        var screens = new HubScreens(game);
        // The first call makes the figures and is not measured. The second may take 500 bytes per
        // hero at most, 5000 for ten, which leaves no room for making them again.
        screens.MakeFigures();
        Assert.InRange(BytesOf(screens.MakeFigures), 0, 500 * game.Heroes.Values.Count);

        var restless = HubScreens.All.Where(screen =>
        {
            screens.Open(screen);
            game.Run(2);
            // A report may be due just now, and a countdown needs ten seconds to have shown each digit.
            var calm = 0;
            // Calm means 70 frames in a row without an allocation; a single byte starts the count
            // again, and after 900 frames the screen is given up as restless.
            for (var frame = 0; frame < 900 && calm < 70; frame++)
                calm = BytesOf(game.Host.Frame) == 0 ? calm + 1 : 0;
            screens.LeaveAll();
            // ToArray below makes the query run at once, while the log level is still raised.
            return calm < 70;
        }).ToArray();
        Log.Level = level;
        Assert.Empty(restless);
    }

    [Fact]
    public void Every_screen_writes_its_numbers_as_the_language_does_also_when_that_changes()
    {
        using var game = new WholeGame(preset: "late");
        var screens = new HubScreens(game);
        var faults = new List<string>();
        game.Tap("Store");
        Read("Store");
        screens.LeaveAll();
        foreach (var screen in HubScreens.All)
        {
            screens.Open(screen);
            Read(screen.Name);
            screens.LeaveAll();
        }
        Assert.Empty(faults);

        void Read(string screen)
        {
            game.Run(1);
            // A point between digits is foreign to German, a comma to English, so "1.5" is a fault
            // in the first. English comes last, so the next screen opens in it.
            foreach (var (language, foreign) in new[] { ("DE", @"\d\.\d"), ("EN", @"\d,\d") })
            {
                LocalizationService.SelectedLang = language;
                game.RunFrames(2);
                faults.AddRange(game.Shown().OfType<Text>().Select(static text => text.Content.ToString())
                    .Where(text => Regex.IsMatch(text, foreign)).Select(text => $"{screen} in {language}: {text}"));
            }
        }
    }

    static long BytesOf(Action action)
    {
        // Counts this thread's allocations only, including memory that was collected meanwhile.
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
