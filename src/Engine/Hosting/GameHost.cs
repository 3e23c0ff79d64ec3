using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Audio;
using Engine.Cameras;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Physics;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tasks;

namespace Engine.Hosting;

/// <summary>Owns the loop of a game and everything the loop drives. The same loop runs with a window and without one.</summary>
public sealed class GameHost : IDisposable
{
    // A minimised game only looks now and then whether it is wanted again.
    static readonly TimeSpan NapWhileHidden = TimeSpan.FromMilliseconds(50);

    readonly HashSet<string> pictures = [];
    readonly List<PosixSignalRegistration> signals = [];
    readonly IDisposable taskScope;
    readonly int mainThread = Environment.CurrentManagedThreadId;

    /// <summary>Makes a game that is ready for its first scene and its first frame.</summary>
    public GameHost(HostSetup setup)
    {
        Time = setup.Time;
        Clock = new Clock(Time);
        Canvas = new CanvasRoot(Clock);
        Random = setup.Seed is { } seed ? new Random(seed) : new Random();
        (Title, Data, Preferences, Screen, Assets) = (setup.Title, setup.Data, setup.Preferences, setup.Screen, setup.Assets);
        (IsAttended, LaunchLink) = (setup.IsAttended, setup.LaunchLink);
        Physics = new PhysicsWorld(Scenes);
        Sounds = new SoundWorld(Scenes, new SoundBank(Assets, Data.File("sounds")));
        // No frame may pass while another thread reads the sounds.
        if (IsRepeatable)
            _ = Sounds.Bank.Sounds;
        Lifecycle.PauseChanged += isPaused => Sounds.Mixer.IsSilenced = isPaused;
        Lifecycle.FocusLost += Canvas.Finger.Cancel; // another program may get the release
        Tasks = new TaskLoop(Clock);
        taskScope = Tasks.Enter();
        foreach (var signal in new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, QuitCleanly));
        AppDomain.CurrentDomain.UnhandledException += SaveBeforeCrash;
    }

    /// <summary>What the game is called.</summary>
    public string Title { get; }

    /// <summary>The times of the running frame, and the one owner of the time scale.</summary>
    public Clock Clock { get; }

    /// <summary>What the clock follows, for whatever goes on while no frame runs.</summary>
    public TimeProvider Time { get; }

    /// <summary>Whether the clock counts frames. Then what happens must not depend on how long other threads take.</summary>
    public bool IsRepeatable => Time is SteppedTime;

    /// <summary>Whether somebody is there who would see a message and could answer it. Without them nothing waits for an answer.</summary>
    public bool IsAttended { get; }

    /// <summary>The random numbers for everything that shapes the game.</summary>
    public Random Random { get; }

    /// <summary>Where everything lasting is kept.</summary>
    public DataFolder Data { get; }

    /// <summary>Small lasting values of this machine.</summary>
    public Preferences Preferences { get; }

    /// <summary>Where the player sees the game.</summary>
    public IGameScreen Screen { get; }

    /// <summary>Everything that is authored.</summary>
    public AssetStore Assets { get; }

    /// <summary>The link with which the game was opened, or nothing.</summary>
    public string LaunchLink { get; }

    /// <summary>What the player does.</summary>
    public GameInput Input { get; } = new();

    /// <summary>Pause, resume, lost focus and the end of the program.</summary>
    public Lifecycle Lifecycle { get; } = new();

    /// <summary>Everything that stands in a scene.</summary>
    public SceneTree Scenes { get; } = new();

    /// <summary>The interface, over the scenes.</summary>
    public CanvasRoot Canvas { get; }

    /// <summary>What rays and spheres hit.</summary>
    public PhysicsWorld Physics { get; }

    /// <summary>Everything that is heard.</summary>
    public SoundWorld Sounds { get; }

    /// <summary>Entities and the systems that move them.</summary>
    public World World { get; } = World.Default;

    /// <summary>Everything that waits for a later frame. Other threads post their results here.</summary>
    public TaskLoop Tasks { get; }

    /// <summary>Runs one frame.</summary>
    public void Frame()
    {
        Screen.ReadInput(Input);
        Lifecycle.Follow(Screen);
        if (Lifecycle.IsPaused)
        {
            Thread.Sleep(NapWhileHidden);
            return;
        }

        (Time as SteppedTime)?.Step();
        Scenes.ScreenSize = Screen.Size;
        var begin = Clock.UnscaledTime;
        Clock.Advance();
        do
            Step();
        while (Clock.TryStep());
        Screen.ServeMouse(Canvas);
        // In each step, equal sounds would begin at the same moment all the same, and be heard as one that is loud and hollow.
        Sounds.Update((float)(Clock.UnscaledTime - begin));
        // Drawn twice, because a second camera draws only what the interface showed the time before.
        if (DrawsOnlyPictures && pictures.Count > 0)
            Screen.Draw(Scenes, Canvas);
        if (!DrawsOnlyPictures || pictures.Count > 0)
            Screen.Draw(Scenes, Canvas);
        SavePictures();
    }

    /// <summary>Whether frames that no picture is taken of stay undrawn. Without a graphics card that saves most of the time.</summary>
    public bool DrawsOnlyPictures { get; set; }

    /// <summary>Stops the world until all that stands in the scenes can be drawn. Await it behind a loading screen.</summary>
    public async Task PrepareScenes()
    {
        var preparing = Screen.Prepare(Scenes.Root);
        if (IsRepeatable)
            preparing.Wait();

        var wasPaused = Clock.IsPaused;
        Clock.IsPaused = true;
        try
        {
            await preparing;
        }
        finally
        {
            Clock.IsPaused = wasPaused;
        }
    }

    /// <summary>Writes the frame that is drawn next to a PNG file.</summary>
    public void TakePicture(string path) => pictures.Add(path);

    /// <summary>Where something with this name is on the screen, in pixels from the lower left corner, or nothing. On the interface it may also be a text, and only what could be touched there counts.</summary>
    public Vector2? FindOnScreen(string name)
    {
        if (Canvas.FindTouchable(name) is { } touchable)
            return Canvas.ToScreen(touchable);
        if (Scenes.Find(name) is not { ActiveInHierarchy: true } found || Camera.FindMain(Scenes) is not { } camera)
            return null;
        var seen = camera.WorldToScreen(found.Transform.Position, Screen.Size);
        return seen.Z > 0 ? new Vector2(seen.X, seen.Y) : null;
    }

    /// <summary>Lets the game save, then ends everything that stood in it.</summary>
    public void Dispose()
    {
        AppDomain.CurrentDomain.UnhandledException -= SaveBeforeCrash;
        Lifecycle.Quit();
        Sounds.Bank.Dispose();
        Canvas.Destroy();
        Scenes.Clear();
        World.Dispose();
        taskScope.Dispose();
        ReactionQueue.Clear();
        foreach (var signal in signals)
            signal.Dispose();
    }

    void QuitCleanly(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Lifecycle.RequestQuit();
    }

    // Some operating systems dispose of nothing when an exception ends the process. Other threads can't save, because the main thread may be changing the game.
    void SaveBeforeCrash(object sender, UnhandledExceptionEventArgs crash)
    {
        if (Environment.CurrentManagedThreadId == mainThread)
            Lifecycle.Quit();
    }

    // All that a frame does but for what is seen and heard of it.
    void Step()
    {
        Input.Dispatch(Canvas);
        if (!Clock.IsPaused)
        {
            Scenes.Update(Clock.DeltaTime);
            World.Update(Clock.DeltaTime);
        }
        Tasks.Run();
        Canvas.Update();
        ReactionQueue.Flush();
        Canvas.Layout(Screen.Size); // late systems ask where things are
        Scenes.LateUpdate(Clock.DeltaTime, Clock.UnscaledDeltaTime);
        World.LateUpdate(Clock.DeltaTime);
        Canvas.Layout(Screen.Size);
    }

    void SavePictures()
    {
        foreach (var path in pictures)
            Screen.SavePicture(path);
        pictures.Clear();
    }
}
