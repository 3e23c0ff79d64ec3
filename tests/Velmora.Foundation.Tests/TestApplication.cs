/*
 * Builds a game host in a temporary folder and drives it by hand, frame by frame. The constructor
 * writes the content and opens the host, and Start then installs the modules and adds the systems.
 * StartAgain closes and opens everything over the same folder, so that only what was saved lives
 * on. The clock, screen, console and log lines belong to this object and outlast a restart, while
 * Host, the lifetime and App.Current are new each time. Close must come before the folder is
 * deleted.
 */
using System.Diagnostics;
using System.Reflection;
using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Velmora.Boot;
using Velmora.Cheats;
using Velmora.FeatureToggles;
using Velmora.Install;
using Velmora.Modules.CommandHandlers;
using Velmora.Modules.Ecs;

namespace Velmora.Foundation.Tests;

/// <summary>An application without a window. It can end and start again from what it saved.</summary>
sealed class TestApplication : IDisposable
{
    /// <summary>
    /// Real time, and only a limit for a test that hangs.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);
    static readonly Assembly[] Assemblies = [typeof(App).Assembly, typeof(TestApplication).Assembly];

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    DataFolder data = null!;
    LifetimeController lifetime = null!;

    public TestApplication(params (string File, string Text)[] content)
    {
        // The heroes are written last, so they replace content that was given under the same name.
        foreach (var (file, text) in content.Append(("Configs/main/heroes.txt", "---\nkey: \"vera\"\n---\nkey: \"otto\"\n")))
        {
            var path = Path.Combine(folder, "content", file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        // Listens before the first opening and through each restart, so Lines holds the messages
        // of all the runs together.
        Log.Written += Lines.Add;
        Open();
    }

    public GameHost Host { get; private set; } = null!;

    public NoScreen Screen { get; } = new(PortraitColumn.Size);

    /// <summary>What the clock follows from the next start on.</summary>
    public TimeProvider Time { get; set; } = new SteppedTime();

    public DebugConsole Console { get; } = new() { IsEnabled = true };

    public string GameVersion { get; set; } = "1.0";

    /// <summary>The outside services of the next start, if it has any.</summary>
    public Sdks? Sdks { get; set; }

    public StateProvider States { get; } = new();

    public Dictionary<string, string> FeatureVariants { get; } = [];

    public Lifetime Lifetime => lifetime.Lifetime;

    public List<LogEntry> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public TestGame Game => Get<TestGame>();

    public string SaveFolder => data.File("ud_data_v2");

    /// <summary>Starts with the modules that every game has, the small game of the tests, and whatever else is given.</summary>
    public TestApplication Start(params IScriptableModule[] more)
    {
        var registration = new SystemsGroupRegistration();
        // The order counts: the modules of a test come after the core, data and handlers, and the
        // binder of the systems comes last.
        Install([
            .. CoreModules.Create(Host, Lifetime, registration, Console, GameVersion, Sdks),
            new FeatureToggleDummyVariantsProviderModule { Variants = FeatureVariants },
            new TestGameDefModule(Host.Assets),
            new TestUserDataModule(data, Host.Lifecycle),
            ScriptableModuleFactory.KeyedModel<HeroDef, HeroData, HeroModel, HeroesModel>(),
            new HandlersModule(Assemblies, States),
            .. more,
            new EcsSystemsBinderModule([typeof(App).Assembly], Host.World),
        ]);
        // A copy of the list, so that a model may change the container while it is being
        // initialized.
        foreach (var model in App.Current.Container.OfType<Model>().ToArray())
            model.Initialize();
        var systems = Host.World.CreateGroup();
        // Installing the modules fills the registration, so it can be read only now.
        foreach (var install in registration.ActionInstallers)
            install(systems);
        Host.World.AddGroup(10001, systems);
        return this;
    }

    /// <summary>
    /// Modules can also be added to a running game: they go into the container that is already
    /// there.
    /// </summary>
    public void Install(params IScriptableModule[] modules) =>
        Finish(ScriptableModuleInstaller.Create(modules, App.Current.Platform, null, App.Current.Container).SetupAndInstall());

    /// <summary>
    /// These modules were made before the old host is closed, so they must not hold on to it. Those
    /// that need a host go through the overload with a function.
    /// </summary>
    public void StartAgain(params IScriptableModule[] more) => StartAgain(_ => more);

    public void StartAgain(Func<GameHost, IScriptableModule[]> createModules)
    {
        Close();
        Open();
        Start(createModules(Host));
    }

    /// <summary>Ends as if the process were killed: nobody gets to save.</summary>
    public void StartAgainAfterKill()
    {
        // Closing may still save, so the files are read before and put back after. Whatever the
        // closing wrote is deleted with the folder.
        var saved = Directory.GetFiles(SaveFolder).ToDictionary(path => path, File.ReadAllBytes);
        // The path is taken while the data folder is still open.
        var saves = SaveFolder;
        Close();
        Directory.Delete(saves, recursive: true);
        Directory.CreateDirectory(saves);
        foreach (var (path, bytes) in saved)
            File.WriteAllBytes(path, bytes);
        Open();
        Start();
    }

    public T Get<T>() => Host.World.Get<T>();

    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => Host.World.Execute(command);

    public void Finish(Task task)
    {
        // The work goes on only while frames run, so blocking on the task could wait forever. A
        // task that is already complete costs no frame.
        for (var start = Stopwatch.GetTimestamp(); !task.IsCompleted; Host.Frame())
            if (Stopwatch.GetElapsedTime(start) > Patience)
                throw new TimeoutException("Something is waited for that never comes");
        // Throws the exception of the task itself, not wrapped in an AggregateException, so tests
        // can expect its exact type.
        task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        // Messages written during the closing are still caught, since listening ends only after
        // it.
        Close();
        Log.Written -= Lines.Add;
        Directory.Delete(folder, recursive: true);
    }

    void Open()
    {
        // The data folder comes first because the host and its preferences are built on it, and
        // the ticker comes last because it needs the scenes of the host.
        data = DataFolder.Open(Path.Combine(folder, "data"));
        lifetime = Lifetime.Eternal.CreateNested();
        Host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = Screen,
            Assets = new AssetStore(Path.Combine(folder, "content")),
            Time = Time,
        });
        App.Current = new App(GamePlatform.Editor, new(), new());
        Ticker.CreateTicker(Host.Scenes);
    }

    void Close()
    {
        // What ends with the lifetime still finds the host and the current App, and the data
        // folder stays until nothing is left that could save.
        lifetime.Dispose();
        Host.Dispose();
        App.Clear(App.Current);
        data.Dispose();
    }
}
