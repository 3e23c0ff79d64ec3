using Velmora.Analytics;

namespace Game.Domain.Analytics;

/// <summary>A hero reached a level that none had reached before.</summary>
public sealed record FirstLevelUpAnalyticsEvent(int Level, string HeroKey) : IAnalyticsEvent
{
    public string Name => $"first_level_up_reached_{Level}";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("level", Level).Add("hero_key", HeroKey);
}
