/*
 * Times whole frames of the game host in the practice yard, with a screen that shows nothing and a
 * clock that is stepped. The host keeps its data in a temporary folder made for this run.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Hosting;
using Game;
using Game.ECS.Yard;

namespace Benchmarks;

sealed class HostBenchmarks : IBenchmarks
{
    const int Frames = 1000;

    public string Area => "Host";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("hold-the-street").FullName;
        // The host is disposed first, then its data, and only after both is the folder deleted.
        using (var data = DataFolder.Open(folder))
        using (var host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size),
            Assets = new AssetStore(AssetStore.FindContent()),
            Time = new SteppedTime(),
        }))
        {
            PracticeYard.Open(host);
            report.Measure("frame without a window, somebody walks", "0.1 ms", Frames, () =>
            {
                for (var frame = 0; frame < Frames; frame++)
                {
                    // A walk is asked for every 300 frames, to the two ends in turn: frame 600
                    // sends to z 5, frame 900 to z -2.5.
                    if (host.Clock.FrameCount % 300 == 0)
                        host.World.Requests<WalkRequest>().Publish(new WalkRequest(new Vector3(2.5f, 0, host.Clock.FrameCount % 600 == 0 ? 5 : -2.5f)));
                    host.Frame();
                }
            });
        }
        Directory.Delete(folder, recursive: true);
    }
}
