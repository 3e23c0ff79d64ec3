/*
 * Answers at once, without showing anything: a rewarded request completes whatever
 * IsRewardedAvailable says, with the placement passed twice into its result, while an interstitial
 * is reported as not available.
 */
using Velmora.Advertising;

namespace Game.Domain.Tests;

/// <summary>Advertisements that nobody has to watch.</summary>
sealed class TestAdvertising : IAdvertising
{
    public bool IsRewardedAvailable { get; set; } = true;

    public bool IsInterstitialAvailable => false;

    public Task<AdResult> ShowRewarded(string placement) => Task.FromResult(AdResult.Completed(placement, placement));

    public Task<AdResult> ShowInterstitial(string placement) => Task.FromResult(AdResult.NotAvailable(placement));

    public void CacheRewarded() { }

    public void CacheInterstitial() { }
}
