/*
 * Builds a game that runs without a screen: it copies the tables into a temporary folder, opens
 * the saved data there, creates the host and installs the modules while running frames. Tests then
 * act through Execute, Run and Change, and read the outcome from models, Data, Errors and Events.
 * App.Current and Log.Written are static, so each instance has to be disposed, and two living at
 * once would hear each other's errors.
 */
using System.Diagnostics;
using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Modules;
using Velmora;
using Velmora.AdAchievements;
using Velmora.Advertising;
using Velmora.Analytics;
using Velmora.Boot;
using Velmora.Cheats;
using Velmora.FeatureToggles;
using Velmora.Install;
using Velmora.Modules.CommandHandlers;
using Velmora.Modules.Ecs;

namespace Game.Domain.Tests;

/// <summary>The rules of the game without its screens: a new saved game over the game's own tables, some of which a test can replace.</summary>
sealed class PlayedGame : IAnalyticsAdapter, IDisposable
{
    const string Tables = "Configs";

    /// <summary>
    /// Measured in real time with Stopwatch, since the clock of the game is stepped and says
    /// nothing about a stuck installation.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly DataFolder data;
    readonly LifetimeController lifetime = Lifetime.Eternal.CreateNested();

    public PlayedGame(params (string Table, string Rows)[] tables)
    {
        // Listening begins before anything is built, so errors logged while the tables load or the
        // modules install end up in Errors too.
        Log.Written += Hear;
        data = DataFolder.Open(Path.Combine(folder, "data"));
        Host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size),
            Assets = new AssetStore(CopyTables(tables)),
            Time = new SteppedTime(),
        });
        // Install takes the platform and the container from App.Current, so this has to come
        // before it.
        App.Current = new App(GamePlatform.Editor, new(), new());
        Ticker.CreateTicker(Host.Scenes);
        Install();
        // The service is asked of the world, so this waits until the modules are installed.
        Get<IAnalyticsRegistration>().RegisterAdapter(this);
    }

    public GameHost Host { get; }

    public GameData Data => Get<GameData>();

    public TestAdvertising Advertising { get; } = new();

    public List<string> Errors { get; } = [];

    /// <summary>What was reported to outside services.</summary>
    public List<string> Events { get; } = [];

    string IAnalyticsAdapter.Name => nameof(PlayedGame);

    public T Get<T>() => Host.World.Get<T>();

    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => Host.World.Execute(command);

    /// <summary>Runs a flow that has nothing to wait for.</summary>
    public void Run<TFlow>(TFlow flow) where TFlow : struct, IFlow => App.Current.FlowContext.InitiateFlow(flow).GetAwaiter().GetResult();

    /// <summary>Changes the saved game as a command would.</summary>
    public void Change(Action change)
    {
        // The braceless using closes the transaction when the method ends, even if the change
        // throws.
        using (Get<IUserDataService>().Root.BeginTransactionScope("Change"))
            change();
    }

    /// <summary>
    /// Only the name is kept, so tests can't check the parameters of an event.
    /// </summary>
    void IAnalyticsAdapter.Send(BakedAnalyticsEvent evt) => Events.Add(evt.Name);

    void IAnalyticsAdapter.Flush() { }

    /// <summary>
    /// Takes things down from the inside out: first the lifetime given to the modules, then the
    /// host, then the data folder. The directory goes last because the data folder lies in it.
    /// </summary>
    public void Dispose()
    {
        lifetime.Dispose();
        Host.Dispose();
        App.Clear(App.Current);
        data.Dispose();
        Log.Written -= Hear;
        Directory.Delete(folder, recursive: true);
    }

    void Hear(LogEntry line)
    {
        // Warnings and lower levels are dropped, so a test that expects an empty list of Errors
        // says nothing about them.
        if (line.Level == LogLevel.Error)
            Errors.Add(line.Message);
    }

    /// <summary>
    /// Returns the root of a private copy of the content, so replaced tables never touch the real
    /// ones. Just the files directly in the main folder of the tables are copied.
    /// </summary>
    string CopyTables((string Table, string Rows)[] replaced)
    {
        var content = Path.Combine(folder, "content");
        var target = Directory.CreateDirectory(Path.Combine(content, Tables, "main")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(AssetStore.FindContent(), Tables, "main")))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)));
        foreach (var (table, rows) in replaced)
        {
            // A table can be spread over further files named after it with a dollar sign. For
            // "quests" these go and quests.txt is overwritten, so the rows of the test are the
            // only ones left; a table such as quests_other.txt stays.
            foreach (var more in Directory.GetFiles(target, table + "$*.txt"))
                File.Delete(more);
            File.WriteAllText(Path.Combine(target, table + ".txt"), rows);
        }
        return content;
    }

    void Install()
    {
        IScriptableModule[] modules =
        [
            .. CoreModules.Create(Host, lifetime.Lifetime, new SystemsGroupRegistration(), new DebugConsole()),
            new FeatureToggleDummyVariantsProviderModule(),
            new GameDefModule(Host.Assets),
            new GameUserDataModule(data, Host.Lifecycle),
            ScriptableModuleFactory.Service<IAdvertising>(Advertising),
            new AdAchievementsModule(),
            new GameMainModule(),
            new HandlersModule([typeof(App).Assembly, typeof(GameData).Assembly], new StateProvider()),
        ];
        var install = ScriptableModuleInstaller.Create(modules, App.Current.Platform, null, App.Current.Container).SetupAndInstall();
        // Modules may need frames to get ready, so frames run until the installation ends. If it
        // is complete at once, none runs.
        for (var start = Stopwatch.GetTimestamp(); !install.IsCompleted; Host.Frame())
            if (Stopwatch.GetElapsedTime(start) > Patience)
                throw new TimeoutException("A module waits for something that never comes");
        // An installation that failed also counts as completed; this throws its exception in the
        // constructor of the test.
        install.GetAwaiter().GetResult();
        // The models are gathered into an array first, so that one which changes the container
        // while it initializes can't disturb the loop.
        foreach (var model in App.Current.Container.OfType<Model>().ToArray())
            model.Initialize();
    }
}
