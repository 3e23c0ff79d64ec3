/*
 * The result picks the event's name, mission_win or mission_lose, and is also sent as an argument
 * beside the level number and team power.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record MissionFinishAnalyticsEvent(bool Result, int CampaignLevelNumber, long TeamPower) : IAnalyticsEvent
{
    public string Name => Result ? "mission_win" : "mission_lose";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("result", Result)
        .Add("campaign_level_number", CampaignLevelNumber)
        .Add("team_power", TeamPower);
}
