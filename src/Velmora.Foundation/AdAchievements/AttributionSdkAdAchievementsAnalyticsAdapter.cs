using System.Globalization;
using Velmora.Advertising;
using Velmora.Analytics;

namespace Velmora.AdAchievements;

/// <summary>Lets the attribution SDK know what advertisements earn, and of the milestones that have a token of its own.</summary>
public sealed class AttributionSdkAdAchievementsAnalyticsModule(Sdks sdks, AttributionSdkAdAchievementsConfiguration configuration)
    : AnalyticsAdapterModule<SdkInitializationMarkers.AttributionSdk>(new AttributionSdkAdAchievementsAnalyticsAdapter(sdks.Attribution, configuration));

/// <summary>Tokens of the attribution SDK. Events without a token are not sent.</summary>
/// <param name="AppOpenAdHiddedEvent">The player is back from an advertisement that was shown at the start.</param>
/// <param name="RewardedAdHiddedEvent">The player is back from an advertisement with a reward.</param>
/// <param name="CustomRevenueEvent">An advertisement has earned money.</param>
public sealed record AttributionSdkAdAchievementsConfiguration(string AppOpenAdHiddedEvent = "", string RewardedAdHiddedEvent = "", string CustomRevenueEvent = "");

sealed class AttributionSdkAdAchievementsAnalyticsAdapter(IAttributionSdk sdk, AttributionSdkAdAchievementsConfiguration configuration) : IAnalyticsAdapter
{
    const string Source = "ad_mediation";
    const string Currency = "USD";

    public string Name => "AdAchievements.AttributionSdk";

    public void Send(BakedAnalyticsEvent evt)
    {
        switch (evt.SourceEvent)
        {
            case AdRevenueAnalyticsEvent(var ad):
                ReportRevenue(ad);
                break;
            case AdRevenueAchievedAnalyticsEvent achieved:
                TrackEvent(achieved.AttributionCode, new("value", achieved.Value), new("currency", Currency));
                break;
            case AdPlayTimeAchievedAnalyticsEvent achieved:
                TrackEvent(achieved.AttributionCode);
                break;
            case RewardedAdHiddenAnalyticsEvent:
                TrackEvent(configuration.RewardedAdHiddedEvent);
                break;
            case AppOpenAdHiddenAnalyticsEvent:
                TrackEvent(configuration.AppOpenAdHiddedEvent);
                break;
        }
    }

    public void Flush() { }

    void ReportRevenue(RevenuePaidEvent ad)
    {
        sdk.TrackAdRevenue(Source, ad.Revenue, Currency, [
            new(nameof(ad.AdFormat), ad.AdFormat),
            new(nameof(ad.NetworkName), ad.NetworkName),
            new(nameof(ad.NetworkPlacement), ad.NetworkPlacement),
            new(nameof(ad.Placement), ad.Placement),
            new(nameof(ad.CreativeIdentifier), ad.CreativeIdentifier),
        ]);
        TrackEvent(configuration.CustomRevenueEvent, new("value", ad.Revenue.ToString("f2", CultureInfo.InvariantCulture)), new("currency", Currency));
    }

    void TrackEvent(string token, params IReadOnlyList<KeyValuePair<string, string>> details)
    {
        if (token != "")
            sdk.TrackEvent(token, details);
    }
}
