using Velmora.Analytics;

namespace Game.Domain.Analytics;

/// <summary>How smoothly a scene runs: its frames a second, and how far they stray from that, in percent.</summary>
public sealed record FrameRateAnalyticsEvent(string? Location, string Scene, int FramesPerSecond, int Stability99, int Stability75) : IAnalyticsEvent
{
    public string Name => "fps";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection()
        .Add("location", Location)
        .Add("scene", Scene)
        .Add("fps", FramesPerSecond)
        .Add("stability99", Stability99)
        .Add("stability75", Stability75);
}
