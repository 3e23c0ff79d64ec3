using Engine.Hosting;

namespace Velmora.Advertising;

/// <summary>One kind of advertisements: the one that is loaded, and the one on the screen. The mediation service reports on any thread, so a report only sets fields.</summary>
sealed class MediationAdSlot(IMediationSdk sdk, AdType type, Func<string> findUnit)
{
    volatile AdInfo? current;
    volatile bool isLoadingOrLoaded;
    volatile int retryAttempt;

    /// <summary>The one on the screen, or nothing.</summary>
    public AdInfo? Current => current;

    /// <summary>How often loading has failed since it last worked.</summary>
    public int RetryAttempt => retryAttempt;

    // Asked every second, so it does without the closure of Sdks.Ask.
    public bool IsReady
    {
        get
        {
            try
            {
                return sdk.IsReady(type, findUnit());
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"The mediation service can't say whether it has an advertisement of type {type}");
                return false;
            }
        }
    }

    public void Cache()
    {
        if (isLoadingOrLoaded || IsReady)
            return;
        isLoadingOrLoaded = true;
        if (!Sdks.Try(() => sdk.Load(type, findUnit())))
            TakeLoadFailure();
    }

    public AdInfo Begin(string placement) => current = new AdInfo(placement);

    public void Show(AdInfo ad) => sdk.Show(type, findUnit(), ad.Placement);

    /// <summary>What was on the screen is used up, however it went.</summary>
    public void End()
    {
        current = null;
        isLoadingOrLoaded = false;
    }

    public void Take(AdReport report)
    {
        var ad = current;
        switch (report.Kind)
        {
            case AdReportKind.Loaded:
                isLoadingOrLoaded = true;
                retryAttempt = 0;
                break;
            case AdReportKind.LoadFailed:
                TakeLoadFailure();
                break;
            case AdReportKind.Displayed:
                ad?.Displayed = true;
                break;
            case AdReportKind.DisplayFailed:
                ad?.Error = report.Error ?? "";
                break;
            case AdReportKind.RewardReceived:
                ad?.Succeed = true;
                break;
            case AdReportKind.Hidden:
                ad?.AdNetwork = report.Ad.NetworkName;
                ad?.AdUnitId = report.Ad.AdUnitIdentifier;
                ad?.Closed = true;
                break;
        }
    }

    void TakeLoadFailure()
    {
        isLoadingOrLoaded = false;
        retryAttempt++;
    }
}
