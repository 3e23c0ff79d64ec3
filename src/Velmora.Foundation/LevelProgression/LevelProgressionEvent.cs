using Velmora.Analytics;

namespace Velmora.LevelProgression;

/// <summary>The player has reached a milestone. Services that have a name of their own for it find that name under theirs. It is sent once.</summary>
public sealed record LevelProgressionEvent(string Name, IReadOnlyDictionary<string, string> Adapters, AnalyticsArgCollection Args) : IAnalyticsEvent;
