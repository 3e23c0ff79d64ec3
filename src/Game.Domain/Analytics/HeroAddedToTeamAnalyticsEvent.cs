/*
 * Reports a hero joining the team under one fixed name, with the team size and hero key as
 * arguments.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record HeroAddedToTeamAnalyticsEvent(int TeamSize, string HeroKey) : IAnalyticsEvent
{
    public string Name => "hero_added_to_team";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("team_size", TeamSize).Add("hero_key", HeroKey);
}
