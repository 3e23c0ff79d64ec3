/*
 * Translates three advertising events into calls of the analytics SDK and ignores all others. It
 * matches the source event's type, not its name or arguments, which is why those events can have
 * empty Args.
 */
using Velmora.Analytics;

namespace Velmora.AdAchievements;

/// <summary>Lets the analytics SDK know what advertisements earn, and how many the player has seen.</summary>
public sealed class AnalyticsSdkAdAchievementsAnalyticsModule(Sdks sdks)
    : AnalyticsAdapterModule<SdkInitializationMarkers.AnalyticsSdk>(new AnalyticsSdkAdAchievementsAnalyticsAdapter(sdks.Analytics));

sealed class AnalyticsSdkAdAchievementsAnalyticsAdapter(IAnalyticsSdk sdk) : IAnalyticsAdapter
{
    /// <summary>
    /// Shared by two cases, so the value sent at the start and the one sent after a payment go to
    /// the same profile attribute.
    /// </summary>
    const string EcpmAttribute = "ECPM avg";

    public string Name => "AdAchievements.AnalyticsSdk";

    public void Send(BakedAnalyticsEvent evt)
    {
        switch (evt.SourceEvent)
        {
            case AdRevenueAnalyticsEvent(var ad):
                sdk.ReportAdRevenue(ad.Revenue, "USD", ad.NetworkName, ad.Placement, ad.CreativeIdentifier, ad.AdUnitIdentifier);
                break;
            case EcpmProfileAnalyticsEvent(var ecpm):
                sdk.ReportProfile([new(EcpmAttribute, ecpm)]);
                break;
            // One eCPM fills both the average and the rewarded attribute.
            case AdProfileEvent(var impressions, var ecpm, var hasSubscription):
                sdk.ReportProfile([
                    new("Is Active Subscription", hasSubscription),
                    new(EcpmAttribute, ecpm),
                    new("Rewarded Impressions", impressions),
                    new("Rewarded eCPM", ecpm),
                ]);
                break;
        }
    }

    public void Flush() { }
}
