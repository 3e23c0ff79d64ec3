using Engine.Reactive;
using Velmora.Analytics;
using Velmora.Collections;
using Velmora.GameProperties;

namespace Velmora.CoreAchievements;

/// <summary>Watches the milestones and reports each one when it is reached.</summary>
public sealed class CoreAchievementsModel(
    Lifetime lifetime, LookupCollection<CoreAchievementDef> achievementDefs, GamePropertiesModel gamePropertiesModel, IAnalytics analytics) : Model(lifetime)
{
    /// <inheritdoc/>
    public override void Initialize()
    {
        foreach (var (key, achievement) in achievementDefs)
            gamePropertiesModel.WatchMilestone(
                Lifetime, key, achievement.property, achievement.value, () => analytics.Send(new CoreAchievementDoneAnalyticsEvent(key)));
    }
}

/// <summary>A milestone was reached.</summary>
public sealed record CoreAchievementDoneAnalyticsEvent(string Achievement) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "core_achievement_done";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("achievement", Achievement);
}
