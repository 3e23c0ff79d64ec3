/*
 * Stands in the place of an analytics SDK and passes on only named events: a derived class
 * receives them in ReportEvent, while revenue, profiles, errors and the rest end in empty methods.
 */
using Velmora;

namespace Game.Players;

/// <summary>Hears of the framework's own events, each before it happens.</summary>
public abstract class EventListener : IAnalyticsSdk
{
    /// <summary>
    /// True from the start, since Activate does nothing and keeps no state.
    /// </summary>
    public bool IsActivated => true;

    public abstract void ReportEvent(string name, string? json = null);

    public void Activate(string apiKey, bool autoRevenue) { }

    public void ReportRevenue(long micros, string currency, string productId, string? receiptData = null, string? signature = null, string? transactionId = null) { }

    public void ReportAdRevenue(double amount, string currency, string network, string placementName, string placementId, string adUnit) { }

    public void ReportProfile(IReadOnlyList<KeyValuePair<string, object?>> attributes) { }

    public void ReportExternalAttribution(Attribution attribution) { }

    public void PutErrorEnvironment(string key, string text) { }

    public void ReportError(string id, string message) { }

    public void SendEventsBuffer() { }
}
