using Velmora.Analytics;

namespace Velmora.Advertising;

/// <summary>Something happened to an advertisement for which the player is rewarded.</summary>
public abstract record RewardedAnalyticsEvent(string Name, string Placement) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public virtual AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("placement", Placement);
}

/// <summary>An advertisement with a reward is asked for.</summary>
public sealed record RewardedStartAnalyticsEvent(string Placement) : RewardedAnalyticsEvent("rewarded_start", Placement);

/// <summary>An advertisement with a reward is over, one way or another.</summary>
public sealed record RewardedEndAnalyticsEvent(string Placement) : RewardedAnalyticsEvent("rewarded_end", Placement);

/// <summary>The player watched an advertisement with a reward.</summary>
public sealed record RewardedCompleteAnalyticsEvent(string Placement, string AdNetwork, string AdUnitId) : RewardedAnalyticsEvent("rewarded_complete", Placement)
{
    /// <inheritdoc/>
    public override AnalyticsArgCollection Args => base.Args.Add("ad_network", AdNetwork).Add("ad_unit_id", AdUnitId);
}

/// <summary>The player closed an advertisement too early for its reward.</summary>
public sealed record RewardedSkipAnalyticsEvent(string Placement, string AdNetwork) : RewardedAnalyticsEvent("rewarded_skip", Placement)
{
    /// <inheritdoc/>
    public override AnalyticsArgCollection Args => base.Args.Add("ad_network", AdNetwork);
}

/// <summary>There was no advertisement to watch.</summary>
public sealed record RewardedFailAnalyticsEvent(string Placement, string ErrorMessage) : RewardedAnalyticsEvent("rewarded_fail", Placement)
{
    /// <inheritdoc/>
    public override AnalyticsArgCollection Args => base.Args.Add("error", ErrorMessage);
}
