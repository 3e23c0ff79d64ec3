using Velmora.Numerics;

namespace Velmora;

/// <summary>The calendar that all timers go by.</summary>
public interface ITimeService
{
    /// <summary>The time now, in universal time. A computation that reads it is stale in every frame.</summary>
    GameTime Now { get; }

    /// <summary>Whether a moment is over.</summary>
    bool InPast(GameTime time);

    /// <summary>Whether a moment is still to come.</summary>
    bool InFuture(GameTime time);
}
