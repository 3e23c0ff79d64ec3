using System.Numerics;
using Engine.Assets;
using Engine.Cameras;
using Engine.Canvas;
using Engine.Desktop;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Tasks;
using Game.Domain;
using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Teams;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Velmora;
using Velmora.Boot;
using Velmora.GameProperties;
using Velmora.Localization;
using Velmora.Modules.Time;
using Velmora.Numerics;
using Velmora.UserData;

namespace Game.Players;

/// <summary>The real game with its real content, played without a window unless a test opens one. A fresh install stands in the first mission when the constructor returns.</summary>
public sealed class WholeGame : IDisposable
{
    readonly string folder = TemporaryFolder.Create();
    readonly DataFolder data;
    readonly int seed;
    readonly bool debug;
    readonly Func<GameHost, Sdks?> createSdks;
    readonly Func<IGameScreen> openScreen;
    string? changedContent;

    public WholeGame(int seed = 1, string? preset = null, bool debug = false, Func<GameHost, Sdks?>? sdks = null, Func<IGameScreen>? screen = null)
    {
        (this.seed, this.debug, createSdks, openScreen) = (seed, debug, sdks ?? Sdks.Local, screen ?? (static () => new NoScreen(PortraitColumn.Size)));
        data = DataFolder.Open(folder);
        Log.Written += Hear;
        if (preset != null)
            PreparedGames.Install(preset, data);
        Start();
    }

    /// <summary>Plays in a real window. Of its frames only those are drawn that a test takes a picture of. The real mouse has a say only if it is asked for:
    /// one that lies on the window would get in the way of the test's own.</summary>
    public static WholeGame InWindow(Vector2 size, int seed = 1, string? preset = null, bool withMouse = false)
    {
        var game = new WholeGame(seed, preset, screen: () => new DesktopScreen("Hold the Street", preferences: null, size) { IgnoresPlayer = !withMouse });
        game.Host.DrawsOnlyPictures = true;
        return game;
    }

    public GameHost Host
    {
        get
        {
            // xunit wraps the loop of a game that a test's constructor made, and waits for every call that was posted meanwhile.
            // After the last frame nobody makes those calls, so a test would hang if a mesh got ready just then.
            SynchronizationContext.SetSynchronizationContext(field.Tasks);
            return field;
        }
        private set;
    } = null!;

    public BootLoader Boot { get; private set; } = null!;

    public SteppedTime Time { get; } = new();

    public NoScreen Screen => (NoScreen)Host.Screen;

    public World World => Host.World;

    public string SaveFolder => data.File(SaveFiles.FolderName);

    /// <summary>Every error that was logged since the game was installed.</summary>
    public List<string> Errors { get; } = [];

    public HeroesModel Heroes => Get<HeroesModel>();

    public LocationModel Location => Get<LocationsModel>().Current!;

    /// <summary>The end of the road.</summary>
    public LocationModel LastMission => Get<CampaignsModel>().Values.MaxBy(static chapter => chapter.Order)!.Locations[^1];

    public SceneType Scene => Get<NavigationModel>().CurrentScene;

    /// <summary>A model, a service or a system.</summary>
    public T Get<T>() => World.Get<T>();

    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => World.Execute(command);

    public BigDouble Balance(string currencyKey) => Get<CurrenciesModel>().Get(currencyKey).Amount;

    /// <summary>Makes the player own so much of a currency.</summary>
    public void Have(string currencyKey, BigDouble amount)
    {
        Execute(new RemoveCheatCurrencyCommand(currencyKey, Balance(currencyKey)));
        Execute(new AddCheatCurrencyCommand(currencyKey, amount));
    }

    public void Switch(BoolGamePropertyName name, bool value) => Execute(new SetBoolGamePropertyCommand(name, value));

    /// <summary>Unlocks heroes and makes them the campaign's team, for the next battle.</summary>
    public void Recruit(params IEnumerable<string> heroKeys) => Gather(CoreConstants.Teams.CAMPAIGN_TEAM, heroKeys);

    /// <summary>The same for any team.</summary>
    public void Gather(string teamKey, IEnumerable<string> heroKeys)
    {
        var team = Get<TeamsModel>().Get(teamKey);
        foreach (var (key, slot) in heroKeys.Zip(team.Slots))
        {
            var hero = Heroes.GetByKey(key)!;
            if (!hero.IsUnlocked)
                Execute(new UnlockHeroCommand(key));
            Execute(new CompleteHeroPreviewCommand(hero.Guid));
            Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, slot.Order));
        }
    }

    /// <summary>Raises a hero to the tier that their burst needs.</summary>
    public void OpenBurst(string heroKey)
    {
        var burst = Get<BurstsModel>().Get(heroKey);
        while (!burst.IsUnlocked)
            Execute(new UpgradeHeroTierCommand(burst.Hero!.Guid));
    }

    /// <summary>Nobody new is introduced, but for one kind. It would stop the battle until somebody has seen enough.</summary>
    public void SkipIntroductions(string? except = null)
    {
        foreach (var group in Get<UnitSpawnsModel>().Values.Where(group => group.Key != except))
            Execute(new FinishUnitPreviewCommand(group.Key));
    }

    /// <summary>Opens the packs that were bought on the tab of summons, and welcomes the heroes who came.</summary>
    public void OpenSummonBox()
    {
        Tap("Click the box!");
        Tap("Collect");
        RunUntil(static () => App.ExecutingFlow == null, beforeEachFrame: () =>
        {
            if (Sees("claim"))
                Tap("claim");
        });
    }

    /// <summary>The power fails when packs are bought and not yet opened.</summary>
    public void InterruptSummon()
    {
        RunUntil(() => Sees("Click the box!"));
        Get<IUserDataService>().SaveUserData();
        RestartAfterKill();
    }

    /// <summary>Lets a mission ask for such power that its team has this share of it: at 1 the fight is even.</summary>
    public void FitToTeam(string missionKey, double share)
    {
        Execute(new SetFloatGamePropertyCommand(GameProperties.Float.LevelPowerAddition, 0));
        var mission = Get<LocationsModel>().Get(missionKey);
        var power = Get<TeamsModel>().Get(mission.Team).PowerRating / share;
        Execute(new SetFloatGamePropertyCommand(GameProperties.Float.LevelPowerAddition, (power - mission.LevelPower).ToFloatUnsafe()));
    }

    /// <summary>Hits a hero until they are down, whatever shields or saves them.</summary>
    public void Defeat(HeroModel hero) => RunUntil(() => hero.IsDead, beforeEachFrame: () => Hurt(hero));

    /// <summary>One deadly hit.</summary>
    public void Hurt(HeroModel hero)
    {
        foreach (var entity in World.Filter.With<HeroComponent>().Build())
            if (World.Store<HeroComponent>().Get(entity).model == hero)
                World.Requests<HeroDamageRequest>().Publish(new(entity, Entity.Invalid, Entity.Invalid, 1e12, 1e12, Vector3.Zero, DamageThroughCover: true));
    }

    public void DefeatSquad()
    {
        while (Array.Find(Heroes.CurrentSessionPlayerTeam, static hero => !hero.IsDead) is { } standing)
            Defeat(standing);
    }

    /// <summary>Gives the battle up in the pause menu.</summary>
    public void LeaveBattle()
    {
        Tap("pause");
        Tap("Exit");
        Tap("Yes");
    }

    /// <summary>Ends a battle as well as it can end.</summary>
    public void WinBattle()
    {
        if (Location.ShowTimer)
            Location.LevelTimeCounter = 0.01f;
        else if (Location.BeginsUnnoticed)
            FellEnemies();
        else
            Location.CurrentKillCount = Location.GlobalSpawnCount;
    }

    public void LoseBattle()
    {
        if (Location.IsStealthPuzzle)
            Location.StealthPuzzleTimer = 0;
        else
            DefeatSquad();
    }

    /// <summary>One deadly hit on everybody who stands in the squad's way, or on some of them.</summary>
    public void FellEnemies(Filter? some = null)
    {
        foreach (var entity in some ?? World.Filter.With<UnitComponent>().Without<UnitCivilianMarker>().Build())
            World.Requests<UnitDamageRequest>().Publish(new(entity, Entity.Invalid, Entity.Invalid, Entity.Invalid, 1e30, Vector3.Zero));
    }

    /// <summary>Quits and starts again with the same saved game.</summary>
    public void Restart()
    {
        End();
        Start();
    }

    /// <summary>Quits, lets something happen to the files, and launches the game without waiting for it: it may ask something, or fail.</summary>
    public void Relaunch(Action<DataFolder>? meanwhile = null, Func<DataFolder, AssetStore>? preparedGames = null)
    {
        End();
        meanwhile?.Invoke(data);
        Launch(preparedGames?.Invoke(data));
    }

    /// <summary>Starts again as after a power cut: nobody gets to save.</summary>
    public void RestartAfterKill()
    {
        KillAndRelaunch();
        Arrive();
    }

    /// <summary>The same, without waiting for the game to begin.</summary>
    public void KillAndRelaunch()
    {
        var files = Directory.GetFiles(SaveFolder).ToDictionary(path => path, File.ReadAllBytes);
        Relaunch(_ =>
        {
            foreach (var (path, bytes) in files)
                File.WriteAllBytes(path, bytes);
        });
    }

    /// <summary>Waits until the first scene stands.</summary>
    public void Arrive() => RunUntil(() => Boot.UpdateCount > 0 && App.ExecutingFlow == null);

    /// <summary>Replaces a text in an authored file, for the next starts. Without one the file is deleted.</summary>
    public void ChangeContent(string file, string? text = null, string replacement = "")
    {
        var path = Path.Combine(changedContent ??= CopyContent(), file);
        if (text == null)
        {
            File.Delete(path);
            return;
        }
        var content = File.ReadAllText(path);
        if (!content.Contains(text))
            throw new ArgumentException($"There is no '{text}' in {file}");
        File.WriteAllText(path, content.Replace(text, replacement));
    }

    /// <summary>The next starts find the game's own content again.</summary>
    public void MendContent() => changedContent = null;

    /// <summary>One frame with the back key.</summary>
    public void Back()
    {
        Host.Input.AddBack();
        Host.Frame();
    }

    /// <summary>Goes straight into a new battle, from wherever no screen waits for an answer.</summary>
    public void EnterMission(string key) => Go(new RequestEnterLocationCommand(key));

    public void EnterHub() => Go(new RequestEnterHubCommand(null));

    public void RunFrames(int count)
    {
        for (var i = 0; i < count; i++)
            Host.Frame();
    }

    /// <summary>Lets hours go by in which nobody plays.</summary>
    public void Sleep(float hours)
    {
        var offset = Get<GamePropertiesModel>().Get(TimeGameProperties.HoursOffset);
        Execute(new SetFloatGamePropertyCommand(TimeGameProperties.HoursOffset, offset + hours));
        Run(0.5f);
    }

    public void Run(float seconds) => RunFrames((int)(seconds * Time.FramesPerSecond));

    /// <summary>Lets time pass in fewer and longer steps, so that much is played in a short while. Whoever fights by hand wins as often with 30 in a second as with 60.</summary>
    public void Hurry(int stepsPerSecond) => Time.FramesPerSecond = Host.Clock.StepsPerSecond = stepsPerSecond;

    /// <summary>What a frame allocates for a player, who keeps no log.</summary>
    public long BytesOfAFrame()
    {
        var level = Log.Level;
        Log.Level = LogLevel.Warning;
        try
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Host.Frame();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        finally
        {
            Log.Level = level;
        }
    }

    /// <summary>Whether so many frames in a row come to allocate nothing, with the log as quiet as players have it. Before that, pools may still grow.</summary>
    public bool CalmsDown(int frames, Action? beforeEachFrame = null)
    {
        var (calm, level) = (0, Log.Level);
        Log.Level = LogLevel.Error;
        for (var frame = 0; frame < 8 * frames && calm < frames; frame++)
        {
            beforeEachFrame?.Invoke();
            calm = BytesOfAFrame() == 0 ? calm + 1 : 0;
        }
        Log.Level = level;
        return calm == frames;
    }

    /// <summary>Plays until something holds; fails if it never does.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 30, Action? beforeEachFrame = null)
    {
        for (var frames = seconds * Time.FramesPerSecond; !condition(); frames--)
        {
            if (frames <= 0)
                throw new TimeoutException($"It did not happen within {seconds} s. {Errors.FirstOrDefault()}");
            beforeEachFrame?.Invoke();
            Host.Frame();
        }
    }

    /// <summary>Whether a text is written somewhere on the screen, by its key.</summary>
    public bool Reads(string key) => Sees(LocalizationService.Localize(key));

    /// <summary>Whether a price is written somewhere on the screen, after what the player has.</summary>
    public bool ReadsPrice(BigDouble price) => Sees("/" + BigString.ToString(price));

    /// <summary>Whether something with this name or text could be touched now.</summary>
    public bool Sees(string name) => Host.Canvas.FindTouchable(name) != null;

    /// <summary>Waits for something on the screen and clicks it.</summary>
    public void Tap(string name)
    {
        RunUntil(() => Sees(name), seconds: 10);
        Click(Host.FindOnScreen(name)!.Value);
    }

    /// <summary>Clicks what stands first among those that can be touched now, if any of them can.</summary>
    public void TapIfSeen(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Sees(name))
            {
                Tap(name);
                return;
            }
    }

    /// <summary>Clicks an element, whatever lies on it.</summary>
    public void Click(Element element) => Click(MiddleOf(element));

    public void Click(Vector2 place)
    {
        Point(PointerAction.Press, place);
        Point(PointerAction.Release, place);
    }

    /// <summary>Where a point of the world is on the screen now, in pixels.</summary>
    public Vector2 SeenAt(Vector3 point)
    {
        var seen = Camera.FindMain(Host.Scenes)!.WorldToScreen(point, Host.Screen.Size);
        return new Vector2(seen.X, seen.Y);
    }

    public Vector2 MiddleOf(Element element) => Host.Canvas.ToScreen(Vector2.Transform(element.Frame.Size / 2, element.ToCanvas));

    /// <summary>All elements that are shown, or an element with all that are shown in it.</summary>
    public IEnumerable<Element> Shown(Element? within = null)
    {
        var root = within ?? Host.Canvas;
        return root.IsShown ? root.Children.SelectMany(Shown).Prepend(root) : [];
    }

    /// <summary>One frame with one event of the mouse, in pixels from the lower left corner.</summary>
    public void Point(PointerAction action, Vector2 place)
    {
        Host.Input.Add(new PointerEvent(action, place));
        Host.Frame();
    }

    public void Dispose()
    {
        End();
        Log.Written -= Hear;
        data.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Start()
    {
        Launch(preparedGames: null);
        Arrive();
    }

    void Launch(AssetStore? preparedGames)
    {
        var preferences = new Preferences(data);
        Host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = preferences,
            Screen = openScreen(),
            Assets = GameContent.Open(changedContent),
            Time = Time,
            Seed = seed,
        });
        Boot = GameProgram.CreateBootLoader(Host, createSdks(Host), debug, preparedGames);
        Boot.Boot().Forget();
    }

    string CopyContent()
    {
        var (original, copy) = (AssetStore.FindContent(), Path.Combine(folder, "content"));
        foreach (var file in Directory.EnumerateFiles(original, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(original, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
        return copy;
    }

    void Go<TCommand>(TCommand request) where TCommand : struct, ICommand
    {
        RunUntil(static () => App.ExecutingFlow == null);
        Execute(request);
        RunFrames(2);
        RunUntil(static () => App.ExecutingFlow == null);
    }

    void End()
    {
        Boot.Dispose();
        Host.Dispose();
        Host.Screen.Dispose();
    }

    void Hear(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            Errors.Add(entry.Message);
    }
}
