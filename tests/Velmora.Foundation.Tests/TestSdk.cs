/*
 * Stands in for the analytics service and turns calls into lines of text that a test can compare.
 * The reporting methods all end in Note, which either throws or adds one line to Reports, in the
 * order of the calls.
 */
namespace Velmora.Foundation.Tests;

/// <summary>Keeps what would have been reported: events by their names, everything else by the name of the call.</summary>
sealed class TestSdk : IAnalyticsSdk
{
    public List<string> Reports { get; } = [];

    public bool IsActivated { get; set; } = true;

    /// <summary>
    /// While this is set, Note throws before it keeps anything, so Reports stays as it was.
    /// </summary>
    public bool IsBroken { get; init; }

    public void Activate(string apiKey, bool autoRevenue)
    {
        // Set before the note is taken, so even a broken SDK counts as activated after the call
        // has thrown.
        IsActivated = true;
        Note(nameof(Activate), apiKey, autoRevenue);
    }

    public void ReportEvent(string name, string? json = null) => Note(name, json);

    public void ReportRevenue(long micros, string currency, string productId, string? receiptData = null, string? signature = null, string? transactionId = null) =>
        Note(nameof(ReportRevenue), micros, currency, productId, receiptData, signature, transactionId);

    public void ReportAdRevenue(double amount, string currency, string network, string placementName, string placementId, string adUnit) =>
        Note(nameof(ReportAdRevenue), amount, currency, network, placementName, placementId, adUnit);

    public void ReportProfile(IReadOnlyList<KeyValuePair<string, object?>> attributes) => Note(nameof(ReportProfile), [.. attributes]);

    public void ReportExternalAttribution(Attribution attribution) => Note(nameof(ReportExternalAttribution), attribution.Network);

    public void PutErrorEnvironment(string key, string text) => Note(nameof(PutErrorEnvironment), key, text);

    /// <summary>
    /// The id is not written down; a test sees the message alone.
    /// </summary>
    public void ReportError(string id, string message) => Note(nameof(ReportError), message);

    public void SendEventsBuffer() => Note(nameof(SendEventsBuffer));

    void Note(string call, params object?[] details)
    {
        if (IsBroken)
            throw new InvalidOperationException("Out of order");
        // Missing details are dropped without leaving a gap: an event "start" without json becomes
        // just "start".
        Reports.Add(string.Join(' ', details.Where(static detail => detail != null).Prepend(call)));
    }
}
