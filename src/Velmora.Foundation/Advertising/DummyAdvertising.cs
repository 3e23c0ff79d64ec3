/*
 * Answers every request at once with a completed result and loads nothing, so the cache methods
 * are empty.
 */
using Engine.Ecs;

namespace Velmora.Advertising;

/// <summary>Says of every advertisement that it was watched, for games without any.</summary>
sealed class DummyAdvertising(World world) : IAdvertising
{
    const string Network = "dummy";
    const double Revenue = 0.1;

    public bool IsInterstitialAvailable => true;

    public bool IsRewardedAvailable => true;

    public Task<AdResult> ShowRewarded(string placement) => Complete(AdType.Rewarded);

    public Task<AdResult> ShowInterstitial(string placement) => Complete(AdType.Interstitial);

    public void CacheRewarded() { }

    public void CacheInterstitial() { }

    Task<AdResult> Complete(AdType type)
    {
        // Queued like the impression of a real advertisement, so code that reads these events also
        // runs in games without an SDK.
        world.Events<AdImpressionEvent>().NextFrame(new AdImpressionEvent(type, Network, Network, Network, Revenue));
        return Task.FromResult(AdResult.Completed(Network, "dummy_ad_unit"));
    }
}
