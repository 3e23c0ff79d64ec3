namespace Velmora.Analytics;

/// <summary>Where the game reports what happens in it. Any thread may report; the adapters hear of it on the main thread in a coming frame.</summary>
public interface IAnalytics
{
    /// <summary>Reports an event. Its arguments must not change any more.</summary>
    void Send(IAnalyticsEvent evt);

    /// <summary>Reports an event that deserves no type of its own.</summary>
    void Send(string name, params AnalyticsArg[] args);

    /// <summary>Delivers at once what waits, and has the adapters do the same.</summary>
    void Flush();
}
