/*
 * Tells the time as the clock's universal time plus an offset that testers can set. The offset is
 * a computed value over two game properties, and both comparisons read the same Now.
 */
using Engine.Hosting;
using Engine.Reactive;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Velmora.Modules.Time;

sealed class TimeService(Lifetime lifetime, GamePropertiesModel gameProperties, Clock clock) : ITimeService
{
    // A century; much more would leave the calendar.
    const float MostHours = 100 * 365 * 24;

    /// <summary>
    /// Both properties add up in hours: 1 day and 2 hours give 26.
    /// </summary>
    readonly Computed<TimeSpan> cheatOffset = new(lifetime, () =>
        ToOffset(gameProperties.Get(TimeGameProperties.HoursOffset) + 24.0 * gameProperties.Get(TimeGameProperties.DaysOffset)));

    public GameTime Now
    {
        get
        {
            Ticker.TickEveryFrame();
            return new GameTime(clock.UtcNow + cheatOffset.Value);
        }
    }

    /// <summary>
    /// A moment equal to Now is neither past nor future.
    /// </summary>
    public bool InPast(GameTime time) => time < Now;

    public bool InFuture(GameTime time) => time > Now;

    /// <summary>
    /// Clamp lets NaN through and FromHours throws on it, so NaN counts as no offset.
    /// </summary>
    static TimeSpan ToOffset(double hours) => double.IsNaN(hours) ? default : TimeSpan.FromHours(Math.Clamp(hours, -MostHours, MostHours));
}
