namespace Velmora.Advertising;

/// <summary>Shows advertisements.</summary>
public interface IAdvertising
{
    /// <summary>Whether an advertisement that interrupts the game could be shown now.</summary>
    bool IsInterstitialAvailable { get; }

    /// <summary>Whether an advertisement with a reward could be shown now.</summary>
    bool IsRewardedAvailable { get; }

    /// <summary>Shows an advertisement with a reward. The task ends with it.</summary>
    Task<AdResult> ShowRewarded(string placement);

    /// <summary>Shows an advertisement that interrupts the game. The task ends with it.</summary>
    Task<AdResult> ShowInterstitial(string placement);

    /// <summary>Fetches the next advertisement with a reward ahead of time.</summary>
    void CacheRewarded();

    /// <summary>Fetches the next advertisement that interrupts the game ahead of time.</summary>
    void CacheInterstitial();
}
