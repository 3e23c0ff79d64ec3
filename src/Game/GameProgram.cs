using Engine.Assets;
using Engine.Audio;
using Engine.Canvas.Art;
using Engine.Desktop;
using Engine.Figures;
using Engine.Hosting;
using Engine.Hosting.Playing;
using Engine.Tasks;
using Engine.ViewBinding;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Modules;
using Game.Domain.Navigation;
using Game.ECS;
using Game.Gallery;
using Game.UI.Modules;
using Game.UI.Widgets.AlertNotifications;
using Velmora;
using Velmora.Boot;
using Velmora.Cheats;
using Velmora.Localization;
using Velmora.UserData;

namespace Game;

/// <summary>The game from its first to its last frame, as the command line asks.</summary>
public static class GameProgram
{
    /// <summary>The picture that stands for the game.</summary>
    public const string Icon = "game";

    /// <summary>What the game is called.</summary>
    public const string Title = "Hold the Street";

    public static void Play(GameOptions options)
    {
        // The system starts the program anew for every link that the player opens.
        if (options.Link.Length > 0 && DataFolder.IsInUse(options.DataFolder))
        {
            OpenedLinks.HandOver(options.DataFolder, options.Link);
            return;
        }
        var script = options.Script is { } path ? PlayScript.Read(path) : null;
        using var data = DataFolder.Open(options.DataFolder);
        using var log = new LogFile(data, Title);
        var preferences = new Preferences(data);
        var opening = Task.Run(() => OpenContent(options));
        var preparedGames = PrepareGames(options, data, preferences, opening);
        using var screen = OpenScreen(options, preferences, opening);
        using var sound = options.Headless || options.Recording != null ? null : new SoundDevice(Title);
        using var host = new GameHost(new HostSetup
        {
            Title = Title,
            Data = data,
            Preferences = preferences,
            Screen = screen,
            Assets = opening.GetAwaiter().GetResult(),
            Time = options.IsStepped ? new SteppedTime() : TimeProvider.System,
            IsAttended = options.IsAttended,
            Seed = options.Seed,
            LaunchLink = options.Link,
        });
        using var links = new OpenedLinks(data, host.Tasks, host.Lifecycle);
        sound?.Play(host.Sounds);
        FigureMeshes.Folder = data.File("figures");
        using var boot = options.GalleryFolder == null ? CreateBootLoader(host, options.HasServices ? Sdks.Local(host) : null, options.Debug, preparedGames) : null;

        var playing = Play(host, boot, options, script);
        RunFrames(host, options);
        if (boot?.Failure is { } failure)
            throw new StartFailedException(failure) { WasShown = host.IsAttended };
        if (playing.IsFaulted)
            playing.GetAwaiter().GetResult();
        if (!playing.IsCompleted && (script != null || options.GalleryFolder != null))
            throw new PlayFailedException("The game ended before everything was played that the command line asks for.");
    }

    /// <summary>The start of the game, ready to run.</summary>
    public static BootLoader CreateBootLoader(GameHost host, Sdks? sdks, bool debug = false, AssetStore? preparedGames = null) => new(host)
    {
        GameVersion = typeof(GameProgram).Assembly.GetName().Version!.ToString(3),
        GameAssemblies = [typeof(GameMainModule).Assembly, typeof(SimulationInstaller).Assembly, typeof(GameModules).Assembly],
        Sdks = sdks,
        GameModules = host => GameModules.Create(host, sdks, hasCheats: debug),
        Overlay = new AlertNotificationWidget(),
        DebugConsole = new DebugConsole { IsEnabled = debug },
        PreparedGames = preparedGames,
    };

    // Reads what the first picture needs while the window opens.
    static AssetStore OpenContent(GameOptions options)
    {
        var assets = GameContent.Open();
        if (!options.Headless)
            assets.Load<ViewAsset>(BootLoader.PreloaderView);
        return assets;
    }

    // Prepared games are made by playing, and only one game runs at a time, so they are made before the real one starts.
    static AssetStore? PrepareGames(GameOptions options, DataFolder data, Preferences preferences, Task<AssetStore> opening)
    {
        if (options.Preset == null && options is not { Debug: true, IsAttended: true })
            return null;
        var assets = opening.GetAwaiter().GetResult();
        if (options.Preset is { } name)
            PreparedGames.Install(name, data);
        else if (new UserDataUI(preferences, assets, data).ShowUserDataSelectorOnce)
            return PreparedGames.MakeAll(data);
        return null;
    }

    static IGameScreen OpenScreen(GameOptions options, Preferences preferences, Task<AssetStore> opening) => options.Headless
        ? new NoScreen(options.Size ?? PortraitColumn.Size)
        : new DesktopScreen(Title, options.IsStepped ? null : preferences, options.Size)
        {
            Icon = opening.GetAwaiter().GetResult().Load<Theme>(Theme.Address).Pictures.Get(Icon),
            IgnoresPlayer = !options.IsAttended,
        };

    static async Task Play(GameHost host, BootLoader? boot, GameOptions options, PlayScript? script)
    {
        try
        {
            if (boot == null)
                await GameContent.LoadTexts(host);
            else if (!await boot.Boot())
                return;
            if (options.Language is { } language)
                LocalizationService.SelectedLang = language;
            if (options.GalleryFolder is { } folder)
                await DrawGallery(host, folder, options.GalleryFilter);
            else
                await Arrive(host, options.Mission);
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

    // Scripts begin where the player would: after the first loading screen.
    static async Task Arrive(GameHost host, string? mission)
    {
        var navigation = host.World.Get<NavigationModel>();
        await Wait.Until(() => navigation.CurrentScene != SceneType.Startup);
        if (mission == null)
            return;

        if (!host.World.Get<LocationsModel>().TryGet(mission, out _))
            throw new StartFailedException($"There is no mission '{mission}'.");
        var target = host.World.Get<GameData>().TargetLocation;
        host.World.Execute(new RequestEnterLocationCommand(mission));
        await Wait.Until(() => target.Value == null && App.ExecutingFlow == null);
        if (navigation.CurrentScene == SceneType.Hub)
            throw new StartFailedException($"The mission '{mission}' could not be loaded; the log tells why.");
    }

    static async Task DrawGallery(GameHost host, string folder, string filter)
    {
        var drawsIcon = IconFile.Name.Contains(filter);
        if (drawsIcon)
            IconFile.Write(host.Assets.Load<Theme>(Theme.Address).Pictures.Get(Icon), folder);
        var pictures = new GalleryPictures(host, folder);
        await new ViewGallery(host, pictures, filter).Draw();
        await new SceneGallery(host, pictures, filter).Draw();
        await new FigureGallery(host, pictures, filter).Draw();
        await new FaceGallery(host, pictures, filter).Draw();
        if (pictures.Count == 0 && !drawsIcon)
            throw new PlayFailedException($"No view, scene or figure to draw has '{filter}' in its address, which is like 'ui/Currencies/Currency Info'; capital letters count.");
    }

    static void RunFrames(GameHost host, GameOptions options)
    {
        host.DrawsOnlyPictures = options.DrawsOnlyPictures;
        using var recorder = options.Recording is { } path ? new SoundRecorder(host.Sounds, path) : null;
        // Pictures alone end the game too: whoever asks for them wants to look at them.
        var last = options.Frames ?? (options.Script == null && options.Shots.Count > 0 ? options.Shots.Max(shot => shot.Frame) : int.MaxValue);
        while (!host.Lifecycle.IsQuitRequested && host.Clock.FrameCount < last)
        {
            foreach (var shot in options.Shots)
                if (shot.Frame == host.Clock.FrameCount + 1)
                    host.TakePicture(shot.Path);
            host.Frame();
            recorder?.Listen(host.Clock.UnscaledDeltaTime);
        }
    }
}
