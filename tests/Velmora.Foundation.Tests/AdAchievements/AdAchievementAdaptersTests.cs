using Velmora.AdAchievements;
using Velmora.Advertising;
using Velmora.Analytics;
using Velmora.Install;

namespace Velmora.Foundation.Tests.AdAchievements;

/// <summary>What the outside services hear of advertisements, beside the plain events.</summary>
public sealed class AdAchievementAdaptersTests : IDisposable
{
    static readonly AdRevenueAnalyticsEvent Revenue = new(new("unit", "REWARDED", "net", "net_place", "WinScreen", "film", 0.0123));

    readonly TestApplication app = new();
    readonly TestSdk analytics = new();
    readonly TestAttributionSdk attribution = new();

    public static TheoryData<IAnalyticsEvent, string[]> Events => new()
    {
        {
            Revenue,
            [
                "ReportAdRevenue 0.0123 USD net WinScreen film unit",
                "TrackAdRevenue ad_mediation 0.0123 USD AdFormat=REWARDED NetworkName=net NetworkPlacement=net_place Placement=WinScreen CreativeIdentifier=film",
                "paid value=0.01 currency=USD",
            ]
        },
        { new EcpmProfileAnalyticsEvent(1.5), ["ReportProfile [ECPM avg, 1.5]"] },
        { new AdProfileEvent(4, 1.5, true), ["ReportProfile [Is Active Subscription, True] [ECPM avg, 1.5] [Rewarded Impressions, 4] [Rewarded eCPM, 1.5]"] },
        { new AdRevenueAchievedAnalyticsEvent("code", "5"), ["code value=5 currency=USD"] },
        { new AdPlayTimeAchievedAnalyticsEvent("code", "5"), ["code"] },
        { new AdEcpmAchievedAnalyticsEvent("code", "5"), [] },
        { new AdImpressionsAchievedAnalyticsEvent("code", "5"), [] },
        { new AdRevenueFirstDayAchievedAnalyticsEvent("code", "5"), [] },
        { new AdImpressionsFirstDayAchievedAnalyticsEvent("code", "5"), [] },
        { new AdPlayTimeFirstDayAchievedAnalyticsEvent("code", "5"), [] },
        { new RewardedAdHiddenAnalyticsEvent(), ["rewarded"] },
        { new AppOpenAdHiddenAnalyticsEvent(), ["opened"] },
    };

    public void Dispose() => app.Dispose();

    [Theory]
    [MemberData(nameof(Events))]
    public void Each_service_hears_what_it_understands(IAnalyticsEvent evt, string[] calls)
    {
        Start(new("opened", "rewarded", "paid"));
        Assert.Equal(calls, Send(evt));
    }

    [Fact]
    public void What_has_no_token_is_not_tracked()
    {
        Start(new());
        string[] calls =
        [
            .. Send(new AdRevenueAchievedAnalyticsEvent("", "5")), .. Send(new AdPlayTimeAchievedAnalyticsEvent("", "5")),
            .. Send(new RewardedAdHiddenAnalyticsEvent()), .. Send(new AppOpenAdHiddenAnalyticsEvent()),
        ];
        Assert.Empty(calls);
        Assert.Equal(2, Send(Revenue).Length);
    }

    void Start(AttributionSdkAdAchievementsConfiguration tokens)
    {
        var sdks = Sdks.Local(app.Host) with { Analytics = analytics, Attribution = attribution };
        app.Start(
            ScriptableModuleFactory.Service(new SdkInitializationMarkers.AnalyticsSdk()),
            ScriptableModuleFactory.Service(new SdkInitializationMarkers.AttributionSdk()),
            new AnalyticsSdkAdAchievementsAnalyticsModule(sdks),
            new AttributionSdkAdAchievementsAnalyticsModule(sdks, tokens));
    }

    string[] Send(IAnalyticsEvent evt)
    {
        app.Get<IAnalytics>().Send(evt);
        app.Host.Frame();
        return [.. analytics.Reports, .. attribution.Events];
    }
}
