using System.Collections;

namespace Velmora.Analytics;

/// <summary>One named detail of an event: a text, a whole number, or a yes or no. It can hold further details.</summary>
public readonly struct AnalyticsArg : IEnumerable<AnalyticsArg>
{
    readonly List<AnalyticsArg> inner = [];
}
