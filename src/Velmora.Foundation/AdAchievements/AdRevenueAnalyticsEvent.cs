using System.Globalization;
using Velmora.Advertising;
using Velmora.Analytics;

namespace Velmora.AdAchievements;

/// <summary>An advertisement has earned money. Only adapters that know this type read it, so it has no details.</summary>
public sealed record AdRevenueAnalyticsEvent(RevenuePaidEvent Payment) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "adRevenue";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}

/// <summary>What a thousand advertisements earn with this player. Only adapters that know this type read it, so it has no details.</summary>
public sealed record EcpmProfileAnalyticsEvent(double Ecpm) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "adEcpmProfile";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}

/// <summary>How many advertisements this player has seen, and what they earn. Only adapters that know this type read it, so it has no details.</summary>
public sealed record AdProfileEvent(int Impressions, double Ecpm, bool HasSubscription) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "adProfile";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}

/// <summary>An advertisement has earned money, beside what all of them have earned so far.</summary>
public sealed record LocalImpressionAnalyticsEvent(
    bool Subscription, double Revenue, int RewardedImpressions, double RewardedRevenue, double RewardedEcpm, double TotalEcpm) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "User Local Impression Data";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("Is Active Subscription", Subscription.ToString())
        .Add("IcrementRevenue", Write(Revenue)) // the reports have always been spelt so
        .Add("userRewardedImpressions", Write(RewardedImpressions))
        .Add("userRewardedAdRevenue", Write(RewardedRevenue))
        .Add("userRewardedECPM", Write(RewardedEcpm))
        .Add("totalECPM", Write(TotalEcpm));

    static string Write(double number) => number.ToString(CultureInfo.InvariantCulture);
}
