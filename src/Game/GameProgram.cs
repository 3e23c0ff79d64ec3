using Engine.Desktop;
using Engine.Hosting;
using Engine.Hosting.Playing;
using Game.Gallery;
using Velmora;
using Velmora.Localization;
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
            Assets = GameContent.Open(),
            Time = options.IsStepped ? new SteppedTime() : TimeProvider.System,
            Seed = options.Seed,
            LaunchLink = options.Link,
        });
        sound?.Play(host.Sounds);
        host.Input.Back += host.Lifecycle.RequestQuit;
        RandomUtils.Source = host.Random;
        GameObjectPool.Initialize(host.Scenes);

        var playing = Play(host, options, script);
        RunFrames(host, options);
        LocalizationService.Clear();
        if (playing.IsFaulted)
            throw playing.Exception.InnerException!;
        if (!playing.IsCompleted)
            throw new PlayFailedException($"The game ended before the script '{options.Script}' did.");
    }

    static IGameScreen OpenScreen(GameOptions options, Preferences preferences) => options.Headless
        ? new NoScreen(options.Size ?? PortraitColumn.Size)
        : new DesktopScreen(Title, preferences, options.Size);

    static async Task Play(GameHost host, GameOptions options, PlayScript? script)
    {
        try
        {
            await GameContent.LoadTexts(host, options.Language);
            if (options.GalleryFolder is { } folder)
                await new ViewGallery(host, folder, options.GalleryFilter).Draw();
            else
                PracticeYard.Open(host);
            if (script != null)
                await new ScriptPlayer(host).Play(script);
        }
        catch
        {
            host.Lifecycle.RequestQuit();
            throw;
        }
        if (script != null || options.GalleryFolder != null)
            host.Lifecycle.RequestQuit();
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
