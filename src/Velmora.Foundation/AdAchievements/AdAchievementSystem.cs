/*
 * Each update reports the milestones that are reached, then adds new impressions to the saved
 * statistics, then reports payments beside the new totals. Milestones are judged by the saved
 * statistics and marked by a command once sent. The eCPM is derived from the same statistics
 * whenever it is needed, so it is never stored here.
 */
using Engine.Ecs;
using Velmora.Advertising;
using Velmora.Analytics;
using Velmora.Ecs;
using Velmora.GameProperties;
using Velmora.UserStats;

namespace Velmora.AdAchievements;

/// <summary>Counts advertisements, and reports what they earn and which milestones the player reaches.</summary>
[SkipInstallWithoutDependency(typeof(AdAchievementsModel))]
sealed class AdAchievementSystem(
    UdUserStatsRepo userStatsData, IAnalytics analytics, AdAchievementsModel adAchievementsModel, ITimeService timeService, GamePropertiesModel properties,
    EventChannel<AdImpressionEvent> impressions, EventChannel<RevenuePaidEvent> payments) : SystemBase
{
    // What a thousand advertisements earn.
    double Ecpm => userStatsData.AdImpressionCount.Value == 0 ? 0 : userStatsData.AdRevenue.Value / userStatsData.AdImpressionCount.Value * 1000;

    /// <summary>
    /// Sends the eCPM from the statistics as they stand at the start, which is 0 for a player
    /// without impressions.
    /// </summary>
    public override void OnAwake() => analytics.Send(new EcpmProfileAnalyticsEvent(Ecpm));

    // An advertisement that was paid for is counted before its revenue is reported.
    public override void OnUpdate(float deltaTime)
    {
        // Runs before this update's impressions are counted, so an advertisement helps to reach a
        // milestone from the next update on.
        foreach (var achievement in adAchievementsModel.Values)
            if (IsReached(achievement))
                Report(achievement);
        foreach (var impression in impressions.Current)
            World.Execute(new AddImpressionDataCommand(impression));
        foreach (var payment in payments.Current)
            Report(payment);
    }

    /// <summary>
    /// All conditions must hold at once, and a threshold of 0 for impressions, revenue or play time
    /// asks nothing. The eCPM is checked only if the milestone sets one and there are impressions:
    /// 1 dollar from 200 impressions gives 5, which meets a threshold of 4 but not of 6. The time
    /// limit is in seconds since the first start, so a milestone that misses it stays out of reach.
    /// </summary>
    bool IsReached(AdAchievementModel achievement) =>
        !achievement.WasSent
        && userStatsData.AdImpressionCount.Value >= achievement.Impressions
        && userStatsData.AdRevenue.Value >= achievement.Revenue
        && (achievement.Ecpm <= 0 || userStatsData.AdImpressionCount.Value == 0 || Ecpm >= achievement.Ecpm)
        && userStatsData.PlaytimeMinutes.Value >= achievement.PlayTime
        && (timeService.Now - userStatsData.FirstOpenTime.Value).TotalSeconds <= achievement.TimeFromStart;

    void Report(AdAchievementModel achievement)
    {
        var (code, value) = (achievement.AttributionEventCode, achievement.ParameterValue);
        analytics.Send(achievement.AchievementType switch
        {
            AdAchievementType.Revenue => new AdRevenueAchievedAnalyticsEvent(code, value),
            AdAchievementType.Ecpm => new AdEcpmAchievedAnalyticsEvent(code, value),
            AdAchievementType.Impressions => new AdImpressionsAchievedAnalyticsEvent(code, value),
            AdAchievementType.Playtime => new AdPlayTimeAchievedAnalyticsEvent(code, value),
            AdAchievementType.RevenueFirstDay => new AdRevenueFirstDayAchievedAnalyticsEvent(code, value),
            AdAchievementType.ImpressionsFirstDay => new AdImpressionsFirstDayAchievedAnalyticsEvent(code, value),
            AdAchievementType.PlaytimeFirstDay => new AdPlayTimeFirstDayAchievedAnalyticsEvent(code, value),
            _ => throw new ArgumentOutOfRangeException(nameof(achievement.AchievementType)),
        });
        // Comes after sending: a type unknown to the switch throws first and leaves the milestone
        // unmarked.
        World.Execute(new AdAchievementSendCommand(achievement.Key));
    }

    void Report(RevenuePaidEvent payment)
    {
        // Read after the impressions loop, so these totals hold everything counted in this update.
        // Two payments in one update are both reported beside the same totals.
        var (impressionCount, revenue, ecpm) = (userStatsData.AdImpressionCount.Value, userStatsData.AdRevenue.Value, Ecpm);
        var hasSubscription = properties.Get(AppGameProperties.Booleans.HasSubscription);
        analytics.Send(new AdRevenueAnalyticsEvent(payment));
        analytics.Send(new AdProfileEvent(impressionCount, ecpm, hasSubscription));
        analytics.Send(new LocalImpressionAnalyticsEvent(hasSubscription, payment.Revenue, impressionCount, revenue, ecpm, ecpm));
    }
}
