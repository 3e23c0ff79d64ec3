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

    /// <summary>The game property that a milestone measures.</summary>
    public string GetProperty(string key) => Get(key).property;

    /// <summary>The value that a milestone takes.</summary>
    public int GetRequiredValue(string key) => Get(key).value;

    CoreAchievementDef Get(string key) =>
        achievementDefs.TryGet(key, out var achievement) ? achievement : throw new InvalidOperationException("CoreAchievement not exists");
}

/// <summary>A milestone was reached.</summary>
public sealed record CoreAchievementDoneAnalyticsEvent(string Achievement) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "core_achievement_done";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("achievement", Achievement);
}
