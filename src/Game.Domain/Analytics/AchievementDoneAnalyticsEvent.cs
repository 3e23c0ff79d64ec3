/*
 * Reports a reached milestone; AchievementsModel sends it with the milestone's key as the
 * argument.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record AchievementDoneAnalyticsEvent(string Achievement) : IAnalyticsEvent
{
    public string Name => "achievement_done";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("achievement", Achievement);
}
