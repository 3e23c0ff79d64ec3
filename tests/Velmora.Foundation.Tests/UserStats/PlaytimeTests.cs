/*
 * Runs a test application frame by frame and across restarts to check the play statistics, the
 * reported events and the game properties that mirror them. Play advances the host's frames, while
 * Read and Get collect the resulting values for comparison. The application must be started before
 * its game, console or models are used.
 */
using Velmora.Cheats;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.UserStats;

public sealed class PlaytimeTests : IDisposable
{
    readonly TestApplication app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Every_minute_of_play_is_counted_saved_and_reported_but_no_pause()
    {
        app.Start();
        var events = new ReportedEvents(app);
        Play(61);
        app.Host.Clock.IsPaused = true;
        Play(120);
        app.Host.Clock.IsPaused = false;
        Play(58);
        // Only 61 + 58 = 119 seconds count, since the 120 paused ones are left out; that completes
        // one minute, hence a single event.
        Assert.Equal(["playTime playTime=1"], events.Take());
        Assert.InRange(app.Game.Stats.PlaytimeSeconds.Value, 118, 119);

        app.Console.Variables.OfType<DebugVariable<int>>().Single(variable => variable.Name == "playtime").Value = 500;
        // Two more seconds complete the second counted minute, which raises the overwritten value
        // from 500 to 501.
        Play(2);
        Assert.Equal(["playTime playTime=501"], events.Take());
        Assert.Equal((501, 1), (Get(AppGameProperties.Ints.Playtime), Get(AppGameProperties.Ints.HoursSinceInstall)));
    }

    [Fact]
    public void Starts_and_days_are_counted_and_the_first_version_is_kept()
    {
        app.Start();
        Assert.True(app.Game.Stats.IsFirstSession());
        app.Game.Stats.PlaytimeSeconds.Value = 2;
        var installed = app.Game.Stats.FirstOpenTime.Value;
        app.GameVersion = "1.1";
        app.StartAgain();
        Assert.Equal((2, 1, "1.0", installed), Read());

        app.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.DaysOffset, 3));
        app.StartAgain();
        // Moving the clock three days ahead adds one played day, not three: days without a start
        // are not counted. The version stays "1.0" although the application now runs "1.1".
        Assert.Equal((3, 2, "1.0", installed), Read());
    }

    (int Sessions, int Days, string? Version, GameTime Installed) Read() =>
        (app.Game.Stats.SessionsCount.Value, app.Game.Stats.PlayedDaysCount.Value, app.Game.Stats.InstallGameVersion.Value, app.Game.Stats.FirstOpenTime.Value);

    int Get(IntGamePropertyName name) => app.Get<GamePropertiesModel>().Get(name);

    void Play(int seconds)
    {
        // Sixty frames stand for one second, so Play(61) runs 3660 frames.
        for (var frame = 0; frame < seconds * 60; frame++)
            app.Host.Frame();
    }
}
