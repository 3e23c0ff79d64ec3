using Velmora.Analytics;

namespace Game.Domain.Analytics;

/// <summary>Counts all summons that were ever opened.</summary>
public sealed record SummonDropAnalyticsEvent(int DropsCount) : IAnalyticsEvent
{
    public string Name => $"summon_drop_{DropsCount}";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("drops_count", DropsCount);
}
