using Velmora.Analytics;

namespace Game.Tests.Services;

public sealed class FrameRateTests : IAnalyticsAdapter, IDisposable
{
    readonly WholeGame game = new(preset: "hub");
    readonly List<string> reports = [];

    string IAnalyticsAdapter.Name => nameof(FrameRateTests);

    public void Dispose() => game.Dispose();

    void IAnalyticsAdapter.Send(BakedAnalyticsEvent evt)
    {
        if (evt.Name == "fps")
            reports.Add(string.Join(' ', evt.Args.Select(static arg => arg.Value)));
    }

    void IAnalyticsAdapter.Flush() { }

    [Fact]
    public void The_frame_rate_is_reported_soon_after_a_scene_has_begun_and_then_once_a_minute()
    {
        game.Get<IAnalyticsRegistration>().RegisterAdapter(this);
        game.EnterHub();
        game.Run(5.5f);
        Assert.Single(reports);

        // Of ten frames one is slow and one is fast.
        for (var frame = 0; frame < 7400; frame++)
        {
            game.Time.FramesPerSecond = (frame % 10) switch { 3 => 30, 7 => 120, _ => 60 };
            game.Host.Frame();
        }
        Assert.Equal(3, reports.Count);
        Assert.Contains("Hub 60 150 0", reports[^1]);

        // A hitch is not hidden by the limit that the game sets to its own time.
        game.Time.FramesPerSecond = 5;
        game.RunFrames(700);
        Assert.Contains("Hub 5 ", reports[^1]);
    }
}
