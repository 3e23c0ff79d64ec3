using Velmora.Analytics;

namespace Velmora.Advertising;

/// <summary>The player is back from an advertisement with a reward.</summary>
public sealed record RewardedAdHiddenAnalyticsEvent : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "rewardedHidden";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}

/// <summary>The player is back from an advertisement that was shown at the start.</summary>
public sealed record AppOpenAdHiddenAnalyticsEvent : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "appHidden";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new();
}
