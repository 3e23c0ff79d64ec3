using System.Collections;

namespace Velmora.Analytics;

/// <summary>The details of an event, in order.</summary>
public sealed class AnalyticsArgCollection(params IReadOnlyCollection<AnalyticsArg> args) : IEnumerable<AnalyticsArg>
{
    readonly List<AnalyticsArg> args = [.. args];

    /// <summary>Whether there are no details.</summary>
    public bool IsEmpty => args.Count == 0;

    /// <summary>Adds a text.</summary>
    public AnalyticsArgCollection Add(string key, string? value) => Add(new AnalyticsArg(key, value));

    /// <summary>Adds a whole number.</summary>
    public AnalyticsArgCollection Add(string key, long value) => Add(new AnalyticsArg(key, value));

    /// <summary>Adds a yes or no.</summary>
    public AnalyticsArgCollection Add(string key, bool value) => Add(new AnalyticsArg(key, value));

    /// <summary>Adds a detail.</summary>
    public AnalyticsArgCollection Add(AnalyticsArg arg)
    {
        args.Add(arg);
        return this;
    }

    /// <summary>Goes through the details; those inside others are not among them.</summary>
    public IEnumerator<AnalyticsArg> GetEnumerator() => args.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
