/*
 * Checks the time service in a started application: offsets set as game properties move Now away
 * from the host's clock, and a reaction that reads Now keeps running while that clock is paused.
 */
using Engine.Reactive;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Modules;

public sealed class TimeServiceTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Testers_can_move_the_calendar()
    {
        var time = app.Get<ITimeService>();
        var tomorrow = time.Now + TimeSpan.FromDays(1);
        Assert.True(time.InFuture(tomorrow));

        app.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.DaysOffset, 2));
        // Together with the 2 days this puts Now 2 days, 1 hour and 30 minutes ahead, past the
        // moment one day away.
        app.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.HoursOffset, 1.5f));
        Assert.True(time.InPast(tomorrow));
        Assert.Equal(new TimeSpan(2, 1, 30, 0), time.Now - new GameTime(app.Host.Clock.UtcNow));
    }

    [Fact]
    public void Whatever_shows_the_time_goes_on_while_play_is_paused()
    {
        var shown = new List<GameTime>();
        Reaction.Run(app.Lifetime, () => shown.Add(app.Get<ITimeService>().Now));
        app.Host.Clock.IsPaused = true;
        for (var frame = 0; frame < 4; frame++)
            app.Host.Frame();
        // One run at the start and one in each of four frames give up to five times; the range
        // lets two of them coincide.
        Assert.InRange(shown.Distinct().Count(), 4, 5);
    }
}
