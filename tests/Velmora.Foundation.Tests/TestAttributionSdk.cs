namespace Velmora.Foundation.Tests;

/// <summary>Keeps what it is told, and answers as the test wants.</summary>
sealed class TestAttributionSdk : IAttributionSdk
{
    public event Action<Attribution?>? AttributionChanged;

    public List<string> Events { get; } = [];

    public int TrackingStatus { get; set; }

    /// <summary>Whether the player answers the question about tracking at once. Otherwise they never do.</summary>
    public bool AnswersTracking { get; set; }

    public void Tell(Attribution? attribution) => AttributionChanged?.Invoke(attribution);

    public void RequestTrackingAuthorization(Action<int> done)
    {
        if (AnswersTracking)
            done(TrackingStatus);
    }

    public void CheckForNewTrackingStatus() => Events.Add(nameof(CheckForNewTrackingStatus));

    public void TrackEvent(string token, params IReadOnlyList<KeyValuePair<string, string>> details) => Note(token, details);

    public void TrackAdRevenue(string source, double amount, string currency, IReadOnlyList<KeyValuePair<string, string>> details) =>
        Note(FormattableString.Invariant($"{nameof(TrackAdRevenue)} {source} {amount} {currency}"), details);

    void Note(string call, IEnumerable<KeyValuePair<string, string>> details) =>
        Events.Add(string.Join(' ', details.Select(static detail => $"{detail.Key}={detail.Value}").Prepend(call)));
}
