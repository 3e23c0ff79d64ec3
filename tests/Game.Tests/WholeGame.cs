using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Teams;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;
using Velmora;
using Velmora.Boot;
using Velmora.GameProperties;

namespace Game.Tests;

/// The real game with its real content, played without a window. A fresh install stands in the first mission when the constructor returns.
public sealed class WholeGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("hold-the-street").FullName;
    readonly DataFolder data;
    readonly int seed;

    public WholeGame(int seed = 1)
    {
        this.seed = seed;
        data = DataFolder.Open(folder);
        Log.Written += Hear;
        Start();
    }

    public GameHost Host { get; private set; } = null!;

    public BootLoader Boot { get; private set; } = null!;

    public SteppedTime Time { get; } = new();

    public NoScreen Screen => (NoScreen)Host.Screen;

    public World World => Host.World;

    /// Every error that was logged since the game was installed.
    public List<string> Errors { get; } = [];

    public HeroesModel Heroes => Get<HeroesModel>();

    public LocationModel Location => Get<LocationsModel>().Current!;

    public SceneType Scene => Get<NavigationModel>().CurrentScene;

    /// A model, a service or a system.
    public T Get<T>() => World.Get<T>();

    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => World.Execute(command);

    public void Switch(BoolGamePropertyName name, bool value) => Execute(new SetBoolGamePropertyCommand(name, value));

    /// Unlocks heroes and makes them the campaign's team, for the next battle.
    public void Recruit(params IEnumerable<string> heroKeys)
    {
        var team = Get<TeamsModel>().CampaignTeam;
        foreach (var (key, slot) in heroKeys.Zip(team.Slots))
        {
            var hero = Heroes.GetByKey(key)!;
            if (!hero.IsUnlocked)
                Execute(new UnlockHeroCommand(key));
            Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, slot.Order));
        }
    }

    /// Hits a hero until he is down, whatever shields or saves him.
    public void Defeat(HeroModel hero) => RunUntil(() => hero.IsDead, beforeEachFrame: () => Hurt(hero));

    /// One deadly hit.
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

    /// Quits and starts again with the same saved game.
    public void Restart()
    {
        End();
        Start();
    }

    /// Goes straight into a new battle, from wherever no screen waits for an answer.
    public void EnterMission(string key) => Go(new RequestEnterLocationCommand(key));

    public void EnterHub() => Go(new RequestEnterHubCommand(null));

    public void RunFrames(int count)
    {
        for (var i = 0; i < count; i++)
            Host.Frame();
    }

    public void Run(float seconds) => RunFrames((int)(seconds * Time.FramesPerSecond));

    /// Plays until something holds; fails if it never does.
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

    /// Whether something with this name or text could be touched now.
    public bool Sees(string name) => Host.Canvas.FindTouchable(name) != null;

    /// Waits for something on the screen and clicks it.
    public void Tap(string name)
    {
        RunUntil(() => Sees(name), seconds: 10);
        var place = Host.FindOnScreen(name)!.Value;
        Point(PointerAction.Press, place);
        Point(PointerAction.Release, place);
    }

    /// One frame with one event of the mouse, in pixels from the lower left corner.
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
        Host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size),
            Assets = GameContent.Open(),
            Time = Time,
            Seed = seed,
        });
        Boot = GameProgram.CreateBootLoader(Host);
        var start = Boot.Boot();
        while (!start.IsCompleted)
            Host.Frame();
        if (!start.Result)
            throw new InvalidOperationException($"The game did not start. {Errors.FirstOrDefault()}");
        RunUntil(() => Scene != SceneType.Startup && App.ExecutingFlow == null);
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
    }

    void Hear(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            Errors.Add(entry.Message);
    }
}
