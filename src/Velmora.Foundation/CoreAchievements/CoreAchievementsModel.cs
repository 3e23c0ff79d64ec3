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
        foreach (var (_, achievement) in achievementDefs)
            Watch(achievement);
    }

    void Watch(CoreAchievementDef achievement)
    {
        BoolGamePropertyName isDone = achievement.key;
        gamePropertiesModel.RegisterAutoSyncedProperty(
            Lifetime, isDone, () => gamePropertiesModel.Data.TryGetInt(achievement.property, out var value) && value >= achievement.value);

        var wasDone = gamePropertiesModel.Get(isDone);
        Reaction.OnChange(Lifetime, () => gamePropertiesModel.Get(isDone), done =>
        {
            if (done && !wasDone)
                analytics.Send(new CoreAchievementDoneAnalyticsEvent(achievement.key));
            wasDone = done;
        });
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
