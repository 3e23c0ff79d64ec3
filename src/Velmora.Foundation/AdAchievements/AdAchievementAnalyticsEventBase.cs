/*
 * Defines the analytics events for reached milestones. The base record gives them one shared name
 * and builds a single argument, while each sealed record supplies the argument's key and, for
 * money, the unit "$". AdAchievementSystem picks the record by achievement type. AttributionCode
 * is left out of Args; an adapter that needs it reads it from the record itself.
 */
using Velmora.Analytics;

namespace Velmora.AdAchievements;

/// <summary>The player has passed a milestone of advertising.</summary>
public abstract record AdAchievementAnalyticsEventBase(string Argument, string AttributionCode, string Value, string Unit = "") : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "impressionAchivements"; // the reports have always been spelt so

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add(Argument, $"> {Value}{Unit}");
}

#pragma warning disable CS1591 // the names say it
/// <summary>
/// With the value "10" the argument "Ad Revenue" reads "&gt; 10$".
/// </summary>
public sealed record AdRevenueAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Ad Revenue", AttributionCode, Value, "$");

public sealed record AdEcpmAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("eCPM", AttributionCode, Value, "$");

/// <summary>
/// Without a unit, the value "100" is reported as "&gt; 100".
/// </summary>
public sealed record AdImpressionsAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Ad Impressions", AttributionCode, Value);

public sealed record AdPlayTimeAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Play Time", AttributionCode, Value);

/// <summary>
/// Differs from AdRevenueAchievedAnalyticsEvent in its argument key and its type, and adapters
/// choose by type.
/// </summary>
public sealed record AdRevenueFirstDayAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Ad Revenue 1st day", AttributionCode, Value, "$");

public sealed record AdImpressionsFirstDayAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Ad Impressions 1st day", AttributionCode, Value);

public sealed record AdPlayTimeFirstDayAchievedAnalyticsEvent(string AttributionCode, string Value)
    : AdAchievementAnalyticsEventBase("Play Time 1st day", AttributionCode, Value);
