namespace Velmora.Advertising;

/// <summary>How a game is known to the mediation service.</summary>
public readonly record struct MediationAdConfiguration(string SdkKey, string Rewarded, string Inter)
{
    /// <summary>Chooses another unit for advertisements with a reward.</summary>
    public IMediationAdUnitOverride? RewardedAdUnitOverride { get; init; }
}
