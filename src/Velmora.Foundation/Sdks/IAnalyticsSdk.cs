namespace Velmora;

/// <summary>Takes reports of what happens in the game.</summary>
public interface IAnalyticsSdk
{
    /// <summary>Whether reports are wanted now.</summary>
    bool IsActivated { get; }

    /// <summary>Begins to take reports. Purchases are reported by the service itself or by the game, never by both.</summary>
    void Activate(string apiKey, bool autoRevenue);

    /// <summary>Takes one event, with its parameters as a JSON text if it has any.</summary>
    void ReportEvent(string name, string? json = null);

    /// <summary>The player paid for something, in millionths of the currency.</summary>
    void ReportRevenue(long micros, string currency, string productId, string? receiptData = null, string? signature = null, string? transactionId = null);

    /// <summary>An advertisement paid.</summary>
    void ReportAdRevenue(double amount, string currency, string network, string placementName, string placementId, string adUnit);

    /// <summary>Describes the player with numbers, texts and flags.</summary>
    void ReportProfile(IReadOnlyList<KeyValuePair<string, object?>> attributes);

    /// <summary>Tells where the player came from.</summary>
    void ReportExternalAttribution(Attribution attribution);

    /// <summary>Adds something about this machine to every later error.</summary>
    void PutErrorEnvironment(string key, string text);

    /// <summary>Takes an error. Those with the same id count as one.</summary>
    void ReportError(string id, string message);

    /// <summary>Sends what was only kept so far.</summary>
    void SendEventsBuffer();
}
