/*
 * Writes each analytics call to a service journal under one service name, with the name of the
 * called method as the kind of entry. Details go in as a dictionary or as attribute pairs, except
 * for events, whose JSON text is put together here. The class keeps no reports itself, so flushing
 * hands over to the journal.
 */
using Velmora.Diagnostics;

namespace Velmora;

/// <summary>Analytics that only the player can read.</summary>
sealed class LocalAnalyticsSdk(ServiceJournal journal) : IAnalyticsSdk
{
    const string Service = "analytics";

    /// <summary>
    /// Only a flag for callers: the report methods here write whether or not it is set.
    /// </summary>
    public bool IsActivated { get; private set; }

    // Keys are nobody's business, not even the player's.
    public void Activate(string apiKey, bool autoRevenue)
    {
        IsActivated = true;
        journal.Write(Service, nameof(Activate));
    }

    /// <summary>
    /// The name is turned into JSON, but the parameters go in as they are, so they must already be
    /// valid JSON. Without them the entry ends in "parameters": null.
    /// </summary>
    public void ReportEvent(string name, string? json = null) =>
        journal.Write(Service, nameof(ReportEvent), $$"""{ "event": {{JsonText.Write(name)}}, "parameters": {{json ?? "null"}} }""");

    /// <summary>
    /// Receipt and signature are left out of the entry. The amount stays in millionths: 1990000
    /// means 1.99.
    /// </summary>
    public void ReportRevenue(long micros, string currency, string productId, string? receiptData = null, string? signature = null, string? transactionId = null) =>
        journal.Write(Service, nameof(ReportRevenue), new Dictionary<string, object?> { ["micros"] = micros, ["currency"] = currency, ["product"] = productId, ["transaction"] = transactionId });

    public void ReportAdRevenue(double amount, string currency, string network, string placementName, string placementId, string adUnit) =>
        journal.Write(Service, nameof(ReportAdRevenue), new Dictionary<string, object?>
        {
            ["amount"] = amount,
            ["currency"] = currency,
            ["network"] = network,
            ["placement"] = placementName,
            ["placement_id"] = placementId,
            ["ad_unit"] = adUnit,
        });

    public void ReportProfile(IReadOnlyList<KeyValuePair<string, object?>> attributes) => journal.Write(Service, nameof(ReportProfile), attributes);

    /// <summary>
    /// A missing cost is written as 0; other missing values stay null.
    /// </summary>
    public void ReportExternalAttribution(Attribution attribution) => journal.Write(Service, nameof(ReportExternalAttribution), attribution.ToDictionary());

    public void PutErrorEnvironment(string key, string text) =>
        journal.Write(Service, nameof(PutErrorEnvironment), new Dictionary<string, object?> { [key] = text });

    public void ReportError(string id, string message) =>
        journal.Write(Service, nameof(ReportError), new Dictionary<string, object?> { ["message"] = message, ["id"] = id });

    public void SendEventsBuffer() => journal.Flush();
}
