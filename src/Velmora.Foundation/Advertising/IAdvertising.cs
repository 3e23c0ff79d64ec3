namespace Velmora.Advertising;

/// <summary>Shows advertisements.</summary>
public interface IAdvertising
{
    /// <summary>Whether one that interrupts the game could be shown now.</summary>
    bool IsInterstitialAvailable { get; }

    /// <summary>Whether one for which the player is rewarded could be shown now.</summary>
    bool IsRewardedAvailable { get; }

    /// <summary>Shows one for which the player is rewarded. The task ends with it.</summary>
    Task<AdResult> ShowRewarded(string placement);

    /// <summary>Shows one that interrupts the game. The task ends with it.</summary>
    Task<AdResult> ShowInterstitial(string placement);

    /// <summary>Fetches the next one with a reward ahead of time.</summary>
    void CacheRewarded();

    /// <summary>Fetches the next one that interrupts the game ahead of time.</summary>
    void CacheInterstitial();
}
