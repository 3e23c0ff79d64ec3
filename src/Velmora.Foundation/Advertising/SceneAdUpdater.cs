using Engine.Tasks;

namespace Velmora.Advertising;

/// <summary>Looks for advertisements again and again, in every scene and also while play is paused.</summary>
sealed class SceneAdUpdater(MediationAdvertising advertising)
{
    // After failures the wait doubles this many times at most, because the player may be waiting for an offer.
    const int MAX_AD_UPDATE_DELAY = 1;

    public void Start()
    {
        Repeat(advertising.RefreshAdAvailability, static () => 0).Forget();
        Repeat(advertising.CacheRewarded, () => advertising.RewardRetryAttempt).Forget();
        Repeat(advertising.CacheInterstitial, () => advertising.InterRetryAttempt).Forget();
    }

    async Task Repeat(Action look, Func<int> countFailures)
    {
        while (!advertising.Lifetime.IsDisposed)
        {
            look();
            await Wait.RealSeconds(1 << Math.Min(countFailures(), MAX_AD_UPDATE_DELAY));
        }
    }
}
