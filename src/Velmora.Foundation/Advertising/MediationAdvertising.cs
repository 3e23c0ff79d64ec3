/*
 * Runs one slot for rewarded advertisements and one for interstitials over a single SDK.
 * InitializeAsync has to run before anything counts as available: it subscribes to the reports,
 * waits for the SDK and starts the updater that refills the slots. Show claims a slot, asks the
 * SDK to display, and then waits on the fields of the AdInfo, which Take fills from the reports.
 * Analytics, world events and the refresh of availability go through PassOn on the main thread.
 */
using Engine.Ecs;
using Engine.Reactive;
using Engine.Tasks;
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Velmora.Advertising;

/// <summary>Shows what a mediation service finds. It keeps an advertisement of each kind loaded, and never shows two at once.</summary>
sealed class MediationAdvertising : IAdvertising, IHasLifetime
{
    const string UnknownError = "ERROR";

    // Some services tell of the reward just after the advertisement has gone.
    const int FramesForLateReward = 5;

    // A service that has lost its advertisement must not hold the game for ever.
    const double MostSecondsToAppear = 10;
    const double MostSecondsToAppearAfterFailure = 1;
    const double MostSecondsOnScreen = 300;

    readonly IAnalytics analytics;
    readonly MediationAdConfiguration config;
    readonly World world;
    readonly IMediationSdk sdk;
    /// <summary>
    /// Captured during construction, so the object has to be built on the main thread; Take posts
    /// to this context.
    /// </summary>
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;
    readonly MediationAdSlot rewarded;
    readonly MediationAdSlot interstitial;
    /// <summary>
    /// Carries no value. The computed values can't notice when the SDK or a slot changes, so they
    /// track this signal and are worked out anew after it is invalidated.
    /// </summary>
    readonly Signal version = new();
    readonly Computed<bool> isRewardedAvailable;
    readonly Computed<bool> isInterstitialAvailable;
    bool isInitialized;

    public MediationAdvertising(
        Lifetime lifetime, IAnalytics analytics, GamePropertiesModel gameProperties, MediationAdConfiguration config, World world, IMediationSdk sdk)
    {
        (Lifetime, this.analytics, this.config, this.world, this.sdk) = (lifetime, analytics, config, world, sdk);
        // The function is called at each load, readiness check and show, so a change of unit by
        // the override takes effect without a new slot.
        rewarded = new MediationAdSlot(sdk, AdType.Rewarded, () => config.RewardedAdUnitOverride?.AdUnit ?? config.Rewarded);
        interstitial = new MediationAdSlot(sdk, AdType.Interstitial, () => config.Inter);
        // The property only makes the offer appear. Show still asks the slot itself and answers
        // NO_FILL when nothing is loaded.
        isRewardedAvailable = new(lifetime, () => CanShow() && (gameProperties.Get(MediationGameProperties.RewardedAlwaysAvailable) || rewarded.IsReady));
        isInterstitialAvailable = new(lifetime, () => CanShow() && interstitial.IsReady);
    }

    public Lifetime Lifetime { get; }

    public bool IsRewardedAvailable => isRewardedAvailable.Value;

    public bool IsInterstitialAvailable => isInterstitialAvailable.Value;

    public int RewardRetryAttempt => rewarded.RetryAttempt;

    public int InterRetryAttempt => interstitial.RetryAttempt;

    bool IsAdShown => rewarded.Current != null || interstitial.Current != null;

    /// <summary>Begins to load advertisements once the service is ready. Without the player's consent nothing about them may be used or sold.</summary>
    public async Task InitializeAsync(bool hasConsent)
    {
        // Subscribed before Initialize, so that reports made while the SDK starts are not missed.
        Lifetime.Bracket(() => sdk.Reported += Take, () => sdk.Reported -= Take);
        sdk.Initialize(config.SdkKey, hasConsent, doNotSell: !hasConsent);
        // Disposal ends the wait too, or it would go on for an SDK that never gets ready. The
        // updater started below checks the lifetime before each round and then does nothing.
        await Wait.Until(() => sdk.IsInitialized || Lifetime.IsDisposed);
        isInitialized = true;
        new SceneAdUpdater(this).Start();
    }

    /// <summary>Has whatever read whether an advertisement is available read it again.</summary>
    public void RefreshAdAvailability() => version.Invalidate();

    public void CacheRewarded()
    {
        if (!IsAdShown)
            rewarded.Cache();
    }

    public void CacheInterstitial() => interstitial.Cache();

    public Task<AdResult> ShowRewarded(string placement) => Show(rewarded, placement);

    public Task<AdResult> ShowInterstitial(string placement) => Show(interstitial, placement);

    public void ShowDebugger() => sdk.ShowDebugger();

    async Task<AdResult> Show(MediationAdSlot slot, string placement)
    {
        // Both slots are checked whichever kind is asked for, since an advertisement of one kind
        // also blocks the other.
        if (rewarded.Current != null)
            return AdResult.NotAvailable("currentRewarded not null");
        if (interstitial.Current != null)
            return AdResult.NotAvailable("currentInterstitial not null");
        if (!slot.IsReady)
            return AdResult.NotAvailable("NO_FILL");

        // Claims the slot before the first await, so a second call made in the meantime is turned
        // away by the checks above.
        var ad = slot.Begin(placement);
        RefreshAdAvailability();
        try
        {
            await Wait.NextFrame();
            // The advertisement may appear although the call fails.
            var mostSeconds = Sdks.Try(() => slot.Show(ad)) ? MostSecondsToAppear : MostSecondsToAppearAfterFailure;
            await Wait.Until(() => ad.Displayed || ad.IsOver, mostSeconds);
            if (ad.Displayed)
                await Wait.Until(() => ad.IsOver, MostSecondsOnScreen);
            return slot == rewarded ? await FindRewardedResult(ad) : FindInterstitialResult(ad);
        }
        finally
        {
            // The order matters. End clears the loading flag, without which Cache would return at
            // once, and OnAdClosed moves on to the next unit before Cache loads from it: with
            // units a, b and c, after b was shown, c is loaded. This runs after failures too, but
            // not after the early returns above.
            slot.End();
            if (slot == rewarded)
                config.RewardedAdUnitOverride?.OnAdClosed();
            RefreshAdAvailability();
            // The next offer may be a click away.
            slot.Cache();
        }
    }

    static async Task<AdResult> FindRewardedResult(AdInfo ad)
    {
        // An error outweighs a reward that was also reported.
        if (ad.Error != null)
            return AdResult.NotAvailable(ad.Error);
        if (!ad.Succeed)
            await Wait.Frames(FramesForLateReward);
        if (ad.Succeed)
            return AdResult.Completed(ad.AdNetwork, ad.AdUnitId);
        // Closed without a reward means the player left early. Not closed either means that a wait
        // above ran out.
        return ad.Closed ? AdResult.Canceled(ad.AdNetwork) : AdResult.NotAvailable(UnknownError);
    }

    /// <summary>
    /// There is no reward to look for, so being closed is enough, and here it outweighs an error.
    /// </summary>
    static AdResult FindInterstitialResult(AdInfo ad) =>
        ad.Closed ? AdResult.Completed(ad.AdNetwork, ad.AdUnitId) : AdResult.NotAvailable(ad.Error ?? UnknownError);

    bool CanShow()
    {
        // Tracked before the test, so that a value that came out false is still worked out again
        // after the next refresh.
        version.Track();
        return isInitialized && !IsAdShown;
    }

    // Called on any thread. Fields are set here, and everything else waits for the main thread.
    void Take(AdReport report)
    {
        // The fields are set right here rather than in the posted call, so Show can see them
        // without waiting for it. Reports of other types touch no slot but are still passed on.
        if (report.Type == AdType.Rewarded)
            rewarded.Take(report);
        else if (report.Type == AdType.Interstitial)
            interstitial.Take(report);
        mainThread.Post(_ => PassOn(report), null);
    }

    void PassOn(AdReport report)
    {
        switch (report.Kind, report.Type)
        {
            case (AdReportKind.Loaded or AdReportKind.LoadFailed, _):
                RefreshAdAvailability();
                break;
            case (AdReportKind.Hidden, AdType.Rewarded):
                analytics.Send(new RewardedAdHiddenAnalyticsEvent());
                break;
            case (AdReportKind.Hidden, AdType.AppOpen):
                analytics.Send(new AppOpenAdHiddenAnalyticsEvent());
                break;
            case (AdReportKind.RevenuePaid, AdType.Rewarded):
                var ad = report.Ad;
                world.Events<AdImpressionEvent>().NextFrame(new AdImpressionEvent(report.Type, ad.NetworkName, ad.Placement, ad.AdUnitIdentifier, ad.Revenue));
                world.Events<RevenuePaidEvent>().NextFrame(ad);
                break;
        }
    }
}
