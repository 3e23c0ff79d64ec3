using Game.Domain.Analytics;
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Game.Domain.Achievements;

/// <summary>Watches the milestones of the game. A switch with the key of the milestone says whether it is reached.</summary>
public sealed class AchievementsModel(
    Lifetime lifetime, LookupCollection<AchievementDef> defs, GamePropertiesModel gameProperties, IAnalytics analytics) : Model(lifetime)
{
    public override void Initialize()
    {
        base.Initialize();
        foreach (var (key, def) in defs)
            gameProperties.WatchMilestone(Lifetime, key, def.property, def.value, () => analytics.Send(new AchievementDoneAnalyticsEvent(key)));
    }

    /// <summary>The name of the counter that the milestone measures.</summary>
    public string GetProperty(string key) => Get(key).property;

    public int GetRequiredValue(string key) => Get(key).value;

    AchievementDef Get(string key) => defs.TryGet(key, out var def) ? def : throw new InvalidOperationException("Ach not exists");
}
