/*
 * Checks what the rewarded-ad flow answers, reports and counts for the different ways an ad can
 * end. The constructor starts an application with a scripted ad service and then begins to record
 * its events. A test sets what the service will do, Watch runs the flow to its end and returns its
 * answer, and the recorded events and the counter are compared afterwards.
 */
using Velmora.Advertising;
using Velmora.GameProperties;
using Velmora.Install;

namespace Velmora.Foundation.Tests.Advertising;

public sealed class RewardedAdTests : IDisposable
{
    readonly TestApplication app = new();
    readonly Advertising advertising = new();
    readonly ReportedEvents events;

    public RewardedAdTests()
    {
        app.Start(ScriptableModuleFactory.Service<IAdvertising>(advertising));
        events = new ReportedEvents(app);
    }

    /// <summary>
    /// The first column is a function and not a result, so that a row can also throw. For that last
    /// row the report says only "error", while the text of NotAvailable, "no video", is passed on;
    /// both count as ad_rewarded_failed.
    /// </summary>
    public static TheoryData<Func<AdResult>, bool, string, string> Outcomes => new()
    {
        { () => AdResult.Completed("net", "unit"), true, "ad_rewarded_succeed", "rewarded_complete placement=WinScreen ad_network=net ad_unit_id=unit" },
        { () => AdResult.Canceled("net"), false, "ad_rewarded_canceled", "rewarded_skip placement=WinScreen ad_network=net" },
        { () => AdResult.NotAvailable("no video"), false, "ad_rewarded_failed", "rewarded_fail placement=WinScreen error=no video" },
        { () => throw new InvalidOperationException("Out of order"), false, "ad_rewarded_failed", "rewarded_fail placement=WinScreen error=error" },
    };

    public void Dispose() => app.Dispose();

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void Only_who_watched_is_rewarded(Func<AdResult> show, bool isRewarded, string counter, string report)
    {
        advertising.Show = show;
        Assert.Equal(isRewarded, Watch());
        Assert.Equal(["rewarded_start placement=WinScreen", "rewarded_end placement=WinScreen", report], events.Take());
        Assert.Equal(1, app.Get<GamePropertiesModel>().Get((IntGamePropertyName)counter));
    }

    [Fact]
    public void Testers_can_have_the_reward_at_once()
    {
        // Show still has its throwing default here, so a reward without any event means that the
        // flow answered without asking for an ad.
        app.Execute(new SetBoolGamePropertyCommand(AdGameProperties.AdNoRewarded, true));
        Assert.True(Watch());
        Assert.Empty(events.Take());
        Assert.Equal(1, app.Get<GamePropertiesModel>().Get(AdGameProperties.AdRewardedSucceed));
    }

    bool Watch()
    {
        var answer = App.Current.FlowContext.InitiateFlow(new ShowRewardedAdFlow("WinScreen"), default(bool));
        app.Finish(answer);
        return answer.Result;
    }

    sealed class Advertising : IAdvertising
    {
        public Func<AdResult> Show { get; set; } = () => throw new InvalidOperationException("Nothing should be shown");

        public bool IsInterstitialAvailable => true;

        public bool IsRewardedAvailable => true;

        public Task<AdResult> ShowRewarded(string placement) => Task.FromResult(Show());

        public Task<AdResult> ShowInterstitial(string placement) => ShowRewarded(placement);

        public void CacheRewarded() { }

        public void CacheInterstitial() { }
    }
}
