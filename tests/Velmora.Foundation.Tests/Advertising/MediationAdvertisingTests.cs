using Velmora.Advertising;
using Velmora.GameProperties;
using Velmora.Modules.UserTracking;

namespace Velmora.Foundation.Tests.Advertising;

public sealed class MediationAdvertisingTests : IDisposable
{
    const string Complete = "Displayed RewardReceived Hidden RevenuePaid";
    const string Completed = "rewarded_complete placement=Gift ad_network=net ad_unit_id=unit";
    const string Skipped = "rewarded_skip placement=Gift ad_network=net";
    const string Failed = "rewarded_fail placement=Gift error=";

    readonly ScriptedMediation sdk = new();
    readonly TestAttributionSdk attribution = new();
    TestApplication app = null!;

    IAdvertising Advertising => app.Get<IAdvertising>();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(Complete, true, Completed)]
    [InlineData("Displayed Hidden 4 RewardReceived", true, Completed)]
    [InlineData("Displayed Hidden 9 RewardReceived", false, Skipped)]
    [InlineData("Displayed Hidden", false, Skipped)]
    [InlineData("DisplayFailed", false, Failed + "no video")]
    [InlineData("throw", false, Failed + "ERROR")]
    [InlineData("1 Displayed 9 RewardReceived Hidden throw", true, Completed)]
    // The service has lost its advertisement, before or after the player saw it.
    [InlineData("", false, Failed + "ERROR")]
    [InlineData("Displayed", false, Failed + "ERROR")]
    [InlineData("Displayed RewardReceived", true, "rewarded_complete placement=Gift ad_network=loading ad_unit_id=loading")]
    public void Whatever_becomes_of_an_advertisement_the_game_goes_on_and_the_next_one_can_be_watched(string script, bool isRewarded, string report)
    {
        Start();
        var events = new ReportedEvents(app);
        app.Host.Clock.IsPaused = true;
        sdk.OnShow = script;
        Assert.Equal(isRewarded, Watch());
        Assert.Equal(report, events.Take().Last(static reported => reported.StartsWith("rewarded_")));

        Run(seconds: 0.1);
        Assert.True(Advertising.IsRewardedAvailable);
        sdk.OnShow = Complete;
        Assert.True(Watch());
        Assert.Equal(isRewarded ? 2 : 1, app.Get<GamePropertiesModel>().Get(AdGameProperties.AdRewardedSucceed));
    }

    [Theory]
    [InlineData("never", "")]
    [InlineData("throw", "")]
    [InlineData("Ready", "throw")]
    public void Without_the_service_the_game_starts_and_there_is_nothing_to_watch(string onInitialize, string onIsReady)
    {
        (sdk.OnInitialize, sdk.OnIsReady) = (onInitialize, onIsReady);
        Start();
        Run(seconds: 5);
        Assert.Equal((false, false), (Advertising.IsRewardedAvailable, Watch()));
    }

    [Theory]
    [InlineData("LoadFailed")]
    [InlineData("throw")]
    public void After_a_failure_it_tries_again_but_not_too_often(string script)
    {
        sdk.OnLoad = script;
        Start();
        Run(seconds: 20);
        Assert.InRange(sdk.Calls.Count(static call => call == "Load unit"), 10, 12);
        Assert.False(Advertising.IsRewardedAvailable);

        sdk.OnLoad = "Loaded";
        Run(seconds: 2.1);
        Assert.True(Advertising.IsRewardedAvailable);
    }

    [Theory]
    [InlineData(UserTrackingModule.ATTrackingAuthStatus.Authorized, "Initialize key consent=True do-not-sell=False")]
    [InlineData(UserTrackingModule.ATTrackingAuthStatus.NotDetermined, "Initialize key consent=False do-not-sell=True")]
    public void The_service_hears_what_the_player_has_agreed_to(UserTrackingModule.ATTrackingAuthStatus answer, string call)
    {
        attribution.TrackingStatus = (int)answer;
        Start();
        Assert.Equal(call, sdk.Calls[0]);
    }

    [Fact]
    public void Two_advertisements_are_never_shown_at_once()
    {
        Start();
        sdk.OnShow = "Displayed 5 RewardReceived Hidden";
        var first = Advertising.ShowRewarded("Gift");
        app.Host.Frame();
        Assert.Equal((false, false), (Advertising.IsRewardedAvailable, Advertising.IsInterstitialAvailable));
        Assert.Equal(AdResult.NotAvailable("currentRewarded not null"), Finish(Advertising.ShowRewarded("Gift")));
        Assert.Equal(AdResult.NotAvailable("currentRewarded not null"), Finish(Advertising.ShowInterstitial("Break")));
        Assert.Equal(AdResult.Completed("net", "unit"), Finish(first));
        Assert.Equal(AdResult.Completed("net", "inter"), Finish(Advertising.ShowInterstitial("Break")));
    }

    [Fact]
    public void What_an_advertisement_has_earned_is_told_once()
    {
        Start();
        var events = new ReportedEvents(app);
        var impressions = new List<AdImpressionEvent>();
        var revenues = new List<RevenuePaidEvent>();
        using var _ = app.Host.World.Events<AdImpressionEvent>().Subscribe(published => impressions.AddRange(published));
        using var __ = app.Host.World.Events<RevenuePaidEvent>().Subscribe(published => revenues.AddRange(published));
        Watch();
        sdk.Report(AdReportKind.Hidden, AdType.AppOpen);
        Run(seconds: 0.1);
        Assert.Equal([new(AdType.Rewarded, "net", "Gift", "unit", 0.25)], impressions);
        Assert.Equal([new("unit", "video", "net", "slot", "Gift", "creative", 0.25)], revenues);
        Assert.Equal(["rewardedHidden", "appHidden"], events.Take().Where(static name => name.EndsWith("Hidden")));
    }

    [Fact]
    public void Units_of_a_test_take_turns()
    {
        Start(("Configs/main/features.txt", """
            ---
            key: "MediationRotatedRewardedAdUnits_iOS"
            default: {text: " a | b || c "}
            """));
        for (var i = 0; i < 4; i++)
        {
            sdk.OnShow = i == 1 ? "DisplayFailed" : Complete;
            Watch();
            Run(seconds: 0.1);
        }
        var shown = string.Concat(sdk.Calls.Where(static call => call.StartsWith("Show")).Select(static call => call[^1]));
        Assert.Contains(shown, (string[])["abca", "bcab", "cabc"]);
    }

    void Start(params (string File, string Text)[] content)
    {
        app = new TestApplication(content);
        var sdks = app.Sdks = Sdks.Local(app.Host) with { Ads = sdk, Attribution = attribution };
        app.Start(new AdvertisingMediationModule(sdks) { AdConfiguration = new("key", "unit", "inter") });
        Run(seconds: 0.1);
    }

    void Run(double seconds)
    {
        for (var end = app.Host.Clock.UnscaledTime + seconds; app.Host.Clock.UnscaledTime < end;)
            app.Host.Frame();
    }

    bool Watch() => Finish(App.Current.FlowContext.InitiateFlow(new ShowRewardedAdFlow("Gift"), default(bool)));

    T Finish<T>(Task<T> task)
    {
        app.Finish(task);
        return task.Result;
    }
}
