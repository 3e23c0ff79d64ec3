using Engine.Hosting;
using Engine.Reactive;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Velmora.Modules.Time;

sealed class TimeService(Lifetime lifetime, GamePropertiesModel gameProperties, Clock clock) : ITimeService
{
    readonly Computed<TimeSpan> cheatOffset = new(lifetime, () =>
        TimeSpan.FromHours(gameProperties.Get(TimeGameProperties.HoursOffset)) + TimeSpan.FromDays(gameProperties.Get(TimeGameProperties.DaysOffset)));

    public GameTime Now
    {
        get
        {
            Ticker.TickEveryFrame();
            return new GameTime(clock.UtcNow + cheatOffset.Value);
        }
    }

    public bool InPast(GameTime time) => time < Now;

    public bool InFuture(GameTime time) => time > Now;
}
