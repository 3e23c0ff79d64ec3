/*
 * The level number is part of the event's name as well as an argument: level 3 gives
 * mission_start_3.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record MissionStartAnalyticsEvent(int CampaignLevelNumber) : IAnalyticsEvent
{
    public string Name => $"mission_start_{CampaignLevelNumber}";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("campaign_level_number", CampaignLevelNumber);
}
