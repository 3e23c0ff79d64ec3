using System.Reflection;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tasks;
using Engine.ViewBinding;
using Engine.Widgets;
using Engine.Widgets.Routes;
using Velmora.Analytics;
using Velmora.Cheats;
using Velmora.Collections;
using Velmora.Diagnostics;
using Velmora.Dialogs;
using Velmora.DirtyDataEditor;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Localization;
using Velmora.Modules.CommandHandlers;
using Velmora.Modules.Deeplinks;
using Velmora.Modules.Ecs;
using Velmora.Modules.UserData;
using Velmora.Pools;
using Velmora.Scripts;

namespace Velmora.Boot;

/// <summary>Starts the application behind its preloader, one timed stage after the other, and then keeps it going.</summary>
public sealed partial class BootLoader : IDisposable
{
    const string DebugTimerBoot = "boot";

    /// <summary>The first thing that a player sees.</summary>
    public const string PreloaderView = "ui/PRELOADER";

    /// <summary>A scene with nothing in it, for a start that fails.</summary>
    public const string EmptyScene = "scenes/Empty";

    // The window shows the preloader before the work begins.
    const int FramesBeforeWork = 5;

    readonly GameHost host;
    readonly GlobalKey<NavigatorState> rootNavigator = new();
    readonly GlobalKey<NavigatorState> systemNavigator = new();
    readonly LifetimeController lifetimeController = Lifetime.Eternal.CreateNested();
    readonly StateProvider states = new();
    readonly SystemsGroupRegistration registration = new();
    PreloaderUI preloader = null!;

    /// <summary>A loader for the game that the host runs.</summary>
    public BootLoader(GameHost host)
    {
        this.host = host;
        RandomUtils.Source = host.Random;
        ModelSafety.Setup();
        GameObjectPool.Initialize(host.Scenes);
        Ticker.CreateTicker(host.Scenes);
        MainCameraControl.Init(host.Scenes);
        DialogManager.Initialize(host.Canvas, host.Assets);
        host.Input.Back += HandleBackButtonClick;
    }

    /// <summary>The game's code, where handlers, states and systems are looked for.</summary>
    public IReadOnlyList<Assembly> GameAssemblies { get; init; } = [];

    Assembly[] Assemblies => [.. GameAssemblies, typeof(BootLoader).Assembly];

    /// <summary>The game's own modules, in the order in which they install if none needs another.</summary>
    public Func<GameHost, IEnumerable<IScriptableModule>> GameModules { get; init; } = static _ => [];

    /// <summary>What the build was made for. There is exactly one.</summary>
    public IReadOnlyList<string> Platforms { get; init; } = [GamePlatform.AndroidProd];

    /// <summary>The outside services, if the game has any.</summary>
    public Sdks? Sdks { get; init; }

    /// <summary>The version of this build.</summary>
    public string GameVersion { get; init; } = "";

    /// <summary>What testers may press and change.</summary>
    public DebugConsole DebugConsole { get; init; } = new();

    /// <summary>The saved games from which a tester may choose at the start, under the label "UserDataPresets".</summary>
    public AssetStore? PreparedGames { get; init; }

    /// <summary>What is painted above every screen of both navigators.</summary>
    public Widget? Overlay { get; init; }

    // The link that the game was opened by can be tried again.
    string TesterLink => host.LaunchLink.Length > 0 ? host.LaunchLink : "game://tester";

    /// <summary>Ends with the application.</summary>
    public Lifetime Lifetime => lifetimeController.Lifetime;

    /// <summary>Starts everything and answers whether that went well. A failure is shown to the player, who can only quit then.</summary>
    public async Task<bool> Boot()
    {
        var timer = DebugTimer.Create(DebugTimerBoot, "Boot");
        try
        {
            ShowPreloader();
            await Startup();
            host.World.Get<IAnalytics>().Send("boot_time", new AnalyticsArg("seconds", (int)timer.Elapsed.TotalSeconds), new AnalyticsArg("installer", ""));
            return true;
        }
        catch (Exception exception)
        {
            FailLaunch(exception).Forget();
            return false;
        }
        finally
        {
            timer.Dispose();
        }
    }

    /// <summary>Ends the application and everything that belongs to it.</summary>
    public void Dispose()
    {
        host.Input.Back -= HandleBackButtonClick;
        lifetimeController.Dispose();
        if (application != null)
            App.Clear(application);
        LocalizationService.Clear();
    }

    void ShowPreloader()
    {
        var view = host.Canvas.Add(host.Assets.Load<ViewAsset>(PreloaderView).Create());
        preloader = view.Get<PreloaderUI>()!;
    }

    async Task Startup()
    {
        // Other threads read what the next stages need while the window shows itself.
        var typeModel = Task.Run(() => DirtyDataTypeDefinition.Initialize(Assemblies));
        using (Stage("initialize_addressables"))
            InitializeAddressables();
        await Wait.Frames(FramesBeforeWork);
        using (Stage("load_services_scene"))
            LoadServicesScene();
        using (Stage("init_dirty_data_type_model"))
            typeModel.GetAwaiter().GetResult();
        using (Stage("init_dirty_data_parsers"))
            DirtyDataParsers.Initialize();
        await Wait.NextFrame();
        using (Stage("start_widgets"))
            StartWidgets();
        CreateApp();
        DebugLogAppInfo();
        using (Stage("configure_localization"))
            await ConfigureLocalization();
        await OfferPreparedGames();
        await Wait.NextFrame();
        using (Stage("install_modules"))
            await InstallModules();
        using (Stage("init_app_container"))
            foreach (var model in App.Current.Container.OfType<Model>().ToArray())
                model.Initialize();
        using (Stage("preload_ui"))
            PreloadUi();

        await OfferFeatureVariants();
        App.Current.QueueDeeplink(host.LaunchLink);
        App.Current.TryConsumeDeeplink(out var link);
        App.Current.ExecuteWithTransaction(new SyncGamePropertiesCommand());
        using (Stage("run_app_startup_flow"))
            await App.Current.InitiateFlow(new AppStartupFlow(link), checkSingle: true);
        using (Stage("install_world"))
            InstallRegistrationsToWorld();
        StartOverlays();
        await TellOfLostProgress();
        await preloader.AnimateHide();
        preloader.Element.Destroy();
        AppUpdateFlowLoop().Forget();
        StopAfterHalfACommand().Forget();
        Lifetime.RegisterToEvent<Action<string>>(
            follow => host.Lifecycle.LinkOpened += follow, follow => host.Lifecycle.LinkOpened -= follow, App.Current.QueueDeeplink);
    }

    void DebugLogAppInfo()
    {
        Log.Info($"""
            Product = {host.Title}
            Platform = {App.Current.Platform}
            Version = {GameVersion}
            Runtime = {RuntimeInformation.FrameworkDescription}

            """);
    }

    void InitializeAddressables()
    {
        host.Assets.ReadAhead<LocalizationPage>("Localizations");
        host.Assets.ReadAhead<TextAsset>("Configs");
    }

    // What serves the whole game hangs on the root, beside the scenes that come and go.
    void LoadServicesScene() => host.Assets.Load<Prefab>("scenes/Services").Instantiate().SetParent(host.Scenes.Root, keepWorldPlace: false);

    async Task ConfigureLocalization()
    {
        var pages = new AddressableCache<LocalizationPage>(host.Assets);
        await pages.Preload("Localizations", loadOnDemand: false);
        LocalizationService.Configure(pages, host.Preferences, offerKeyLanguage: DebugConsole.IsEnabled);
    }

    async Task InstallModules()
    {
        foreach (var assembly in Assemblies)
            Log.Info($"Registered game assembly: {assembly}");
        var modulesLifetime = Lifetime.CreateNested().Lifetime;
        IScriptableModule[] modules =
        [
            .. CoreModules.Create(host, modulesLifetime, registration, DebugConsole, GameVersion, Sdks),
            .. DebugConsole.IsEnabled ? [new UserDataCheatModule(SaveSelector), new DeeplinkEmulatorModule(TesterLink)] : Array.Empty<IScriptableModule>(),
            .. GameModules(host),
            new EcsSystemsBinderModule(Assemblies, host.World),
            new HandlersModule(Assemblies, states),
        ];
        await Wait.NextFrame();
        using (ModelSafety.EnterModulesInstallPhase())
            await ScriptableModuleInstaller.Create(modules, App.Current.Platform, new PreloaderProgress(preloader), App.Current.Container).SetupAndInstall();
    }

    // This goes on while the first scene is entered. Whoever counts frames doesn't notice how long one takes.
    void PreloadUi()
    {
        if (!host.IsRepeatable)
            ViewAsset.Preload(host.Assets).Forget();
    }

    // Systems that run for the whole life of the application come after those of the scenes.
    void InstallRegistrationsToWorld()
    {
        const int FirstOrder = 10001;
        foreach (var (index, install) in registration.ActionInstallers.Index())
        {
            var group = host.World.CreateGroup();
            install(group);
            Lifetime.Bracket(() => host.World.AddGroup(FirstOrder + index, group), () => host.World.RemoveGroup(group));
        }
    }

    static DebugTimer Stage(string name) => DebugTimer.Create(DebugTimerBoot, name);

    sealed class PreloaderProgress(PreloaderUI preloader) : IProgress<float>
    {
        public void Report(float value) => preloader.UpdateProgress(value);
    }
}
