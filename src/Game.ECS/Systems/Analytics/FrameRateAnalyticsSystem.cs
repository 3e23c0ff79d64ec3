/*
 * Turns frame times into frame rates, gathers them in windows of ten and sends averages over those
 * windows as one analytics event. OnUpdate feeds Capture, which adds the figures of a full window
 * to the running sums, and Report divides the sums by the window count and clears them. A
 * half-filled window survives a report and counts towards the next one.
 */
using Engine.Hosting;
using Game.Domain.Analytics;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Velmora.Analytics;

namespace Game.ECS.Systems.Analytics;

/// <summary>Reports once a minute how smoothly the game runs, and soon after a scene has begun.</summary>
public sealed class FrameRateAnalyticsSystem : SystemBase
{
    const int WindowFrames = 10;
    const float SecondsBetweenReports = 60;
    const float SecondsToFirstReport = 5;

    [Inject] readonly Clock clock;
    [Inject] readonly IAnalytics analytics;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly NavigationModel navigation;

    readonly float[] window = new float[WindowFrames];
    int windowCount;
    float rates;
    float spreads;
    float innerSpreads;
    int frame;
    float elapsed;

    public override void OnAwake()
    {
        Reset();
        (frame, elapsed) = (0, SecondsBetweenReports - SecondsToFirstReport);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Two frames can fall on the same moment of the clock.
        if (clock.FrameSeconds <= 0)
            return;
        Capture(1 / clock.FrameSeconds);
        elapsed += clock.FrameSeconds;
        // Average divides by windowCount, so a report that is due waits until a window is full.
        if (elapsed >= SecondsBetweenReports && windowCount > 0)
            Report();
    }

    void Capture(float rate)
    {
        window[frame++] = rate;
        if (frame < WindowFrames)
            return;
        frame = 0;
        Array.Sort(window);
        var median = window[WindowFrames / 2];
        rates += median;
        // Both spreads are percentages of the median: rates from 50 to 70 around a median of 60
        // give 20 / 60 * 100, about 33.
        spreads += (window[^1] - window[0]) / median * 100;
        // Leaves out the two lowest and the two highest rates, so a single hitch doesn't show
        // here.
        innerSpreads += (window[^3] - window[2]) / median * 100;
        windowCount++;
    }

    void Report()
    {
        analytics.Send(new FrameRateAnalyticsEvent(
            locations.Current?.Key, navigation.CurrentScene.ToString(), Average(rates), Average(spreads), Average(innerSpreads)));
        Reset();
        elapsed = 0;
    }

    int Average(float sum) => (int)MathF.Round(sum / windowCount);

    void Reset() => (windowCount, rates, spreads, innerSpreads) = (0, 0, 0, 0);
}
