namespace Velmora.Analytics;

/// <summary>Hands events on to one outside service.</summary>
public interface IAnalyticsAdapter
{
    /// <summary>The name of the service.</summary>
    string Name { get; }

    /// <summary>Hands on one event.</summary>
    void Send(BakedAnalyticsEvent evt);

    /// <summary>Hands on what is still held back.</summary>
    void Flush();
}

/// <summary>An event as it was when it was sent.</summary>
public readonly record struct BakedAnalyticsEvent(string Name, AnalyticsArgCollection Args, IAnalyticsEvent SourceEvent);
