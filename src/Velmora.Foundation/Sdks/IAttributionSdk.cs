using static Velmora.Modules.UserTracking.UserTrackingModule;

namespace Velmora;

/// <summary>Knows where players come from, and hears of what they reach.</summary>
public interface IAttributionSdk
{
    /// <summary>It is known, or known better, where the player came from. The call may come on any thread.</summary>
    event Action<Attribution?>? AttributionChanged;

    /// <summary>What the player said about tracking: a number of <see cref="ATTrackingAuthStatus"/>.</summary>
    int TrackingStatus { get; }

    /// <summary>Asks the player about tracking, unless they have answered before. The callback gets the status.</summary>
    void RequestTrackingAuthorization(Action<int> done);

    /// <summary>Looks whether the player has changed their mind in the settings of the system.</summary>
    void CheckForNewTrackingStatus();

    /// <summary>Takes an event by its token, with details.</summary>
    void TrackEvent(string token, params IReadOnlyList<KeyValuePair<string, string>> details);

    /// <summary>An advertisement paid.</summary>
    void TrackAdRevenue(string source, double amount, string currency, IReadOnlyList<KeyValuePair<string, string>> details);
}

/// <summary>Where a player came from.</summary>
public sealed record Attribution
{
#pragma warning disable CS1591 // the service's own names
    public string? Adgroup { get; init; }
    public string? Adid { get; init; }
    public string? Campaign { get; init; }
    public string? ClickLabel { get; init; }
    public double? CostAmount { get; init; }
    public string? CostCurrency { get; init; }
    public string? Network { get; init; }
    public string? TrackerName { get; init; }
    public string? TrackerToken { get; init; }
    public string? Creative { get; init; }
#pragma warning restore CS1591

    /// <summary>All of it under the names that the reports use.</summary>
    public IReadOnlyDictionary<string, object?> ToDictionary() => new Dictionary<string, object?>
    {
        ["adgroup"] = Adgroup,
        ["adid"] = Adid,
        ["campaign"] = Campaign,
        ["clickLabel"] = ClickLabel,
        ["costAmount"] = CostAmount ?? 0,
        ["costCurrency"] = CostCurrency,
        ["network"] = Network,
        ["trackerName"] = TrackerName,
        ["trackerToken"] = TrackerToken,
        ["creative"] = Creative,
    };
}
