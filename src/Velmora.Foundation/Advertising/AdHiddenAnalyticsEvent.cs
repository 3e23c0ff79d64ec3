using Velmora.Analytics;

namespace Velmora.Advertising;

/// <summary>The player is back from an advertisement for which he is rewarded.</summary>
public sealed record RewardedAdHiddenAnalyticsEvent : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "rewardedHidden";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}

/// <summary>The player is back from an advertisement that met him at the start.</summary>
public sealed record AppOpenAdHiddenAnalyticsEvent : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "appHidden";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}
