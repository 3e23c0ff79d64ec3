/*
 * Carries no arguments, so the event's name says it all.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record HubEnteredAnalyticsEvent : IAnalyticsEvent
{
    public string Name => "hub_entered_first_time";

    public AnalyticsArgCollection Args => new();
}
