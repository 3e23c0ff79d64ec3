using Velmora.GameProperties;

namespace Velmora.Advertising;

/// <summary>What the game remembers of advertisements.</summary>
public static class AdGameProperties
{
    /// <summary>Lets testers have the rewards without watching anything.</summary>
    public static readonly BoolGamePropertyName AdNoRewarded = "ad_no_rewarded";

    /// <summary>How often the player was rewarded.</summary>
    public static readonly IntGamePropertyName AdRewardedSucceed = "ad_rewarded_succeed";

    /// <summary>How often the player closed an advertisement too early.</summary>
    public static readonly IntGamePropertyName AdRewardedCanceled = "ad_rewarded_canceled";

    /// <summary>How often there was nothing to watch.</summary>
    public static readonly IntGamePropertyName AdRewardedFailed = "ad_rewarded_failed";
}
