namespace Velmora.Analytics;

/// <summary>Something worth reporting.</summary>
public interface IAnalyticsEvent
{
    /// <summary>What outside services call the event.</summary>
    string Name { get; }

    /// <summary>The details. Every read gives a new collection, because each delivery adds to its own.</summary>
    AnalyticsArgCollection Args { get; }
}

/// <summary>An event that deserves no type of its own. It is sent once.</summary>
public sealed record AnalyticsUntypedEvent(string Name, AnalyticsArgCollection Args) : IAnalyticsEvent;
