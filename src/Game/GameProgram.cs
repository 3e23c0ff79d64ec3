using Engine.Assets;
using Engine.Desktop;
using Engine.Hosting;
using Engine.Hosting.Playing;
using Velmora;
using Velmora.Pools;

namespace Game;

/// The game from its first to its last frame, as the command line asks.
public static class GameProgram
{
    const string Title = "Hold the Street";

    public static void Play(GameOptions options)
    {
        var script = options.Script is { } path ? PlayScript.Read(path) : null;
        using var data = DataFolder.Open(options.DataFolder);
        var preferences = new Preferences(data);
        using var screen = OpenScreen(options, preferences);
        using var sound = options.Headless ? null : new SoundDevice();
        using var host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = preferences,
            Screen = screen,
            Assets = new AssetStore(AssetStore.FindContent()),
            Time = options.IsStepped ? new SteppedTime() : TimeProvider.System,
            Seed = options.Seed,
            LaunchLink = options.Link,
        });
        host.Input.Back += host.Lifecycle.RequestQuit;
        RandomUtils.Source = host.Random;
        GameObjectPool.Initialize(host.Scenes);
        PracticeYard.Open(host);

        var playing = script == null ? Task.CompletedTask : PlayThenQuit(host, script);
        RunFrames(host, options);
        if (playing.IsFaulted)
            throw playing.Exception.InnerException!;
        if (!playing.IsCompleted)
            throw new PlayFailedException($"The game ended before the script '{options.Script}' did.");
    }

    static IGameScreen OpenScreen(GameOptions options, Preferences preferences) => options.Headless
        ? new NoScreen(options.Size ?? PortraitColumn.Size)
        : new DesktopScreen(Title, preferences, options.Size);

    static async Task PlayThenQuit(GameHost host, PlayScript script)
    {
        try
        {
            await new ScriptPlayer(host).Play(script);
        }
        finally
        {
            host.Lifecycle.RequestQuit();
        }
    }

    static void RunFrames(GameHost host, GameOptions options)
    {
        // Pictures alone end the game too: whoever asks for them wants to look at them.
        var last = options.Frames ?? (options.Script == null && options.Shots.Count > 0 ? options.Shots.Max(shot => shot.Frame) : int.MaxValue);
        while (!host.Lifecycle.IsQuitRequested && host.Clock.FrameCount < last)
        {
            foreach (var shot in options.Shots)
                if (shot.Frame == host.Clock.FrameCount + 1)
                    host.TakePicture(shot.Path);
            host.Frame();
        }
    }
}
