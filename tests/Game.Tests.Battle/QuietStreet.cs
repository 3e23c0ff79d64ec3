using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Velmora.Numerics;

namespace Game.Tests.Battle;

/// <summary>The first mission with no hero shooting and no enemy but those that a test calls. An error in the log fails the test.</summary>
public class QuietStreet : IDisposable
{
    public const string Trooper = "Desert_1_Unit_1";

    /// <summary>More damage than anybody survives.</summary>
    public const double Deadly = 1e9;

    public QuietStreet(WholeGame? game = null)
    {
        Game = game ?? new WholeGame();
        Calm();
    }

    /// <summary>No hero shoots, and no enemy is there but those whom the test has called. A battle that the test enters needs this anew.</summary>
    protected void Calm(params Entity[] called)
    {
        Game.Switch(GameProperties.Booleans.BotsAutoAim, false);
        Game.Location.CurrentSpawnCount = Game.Location.GlobalSpawnCount;
        foreach (var unit in Units.Except(called))
            Publish(new UnitDestroyRequest(unit));
    }

    public WholeGame Game { get; }

    public Entity[] Heroes => All<HeroComponent>();

    public Entity Played => All<HeroSelectedMarker>().Single();

    public Entity Friend => Heroes.First(hero => hero != Played);

    public Entity[] Units => All<UnitComponent>();

    public Entity[] RidersOf(Entity unit) => [.. Units.Where(each => Get<UnitComponent>(each).parentEntity == unit)];

    public static UnitDamageRequest HitOnUnit(Entity unit, double damage) =>
        new(unit, Entity.Invalid, Entity.Invalid, Entity.Invalid, damage, Vector3.Zero);

    public static HeroDamageRequest HitOnHero(Entity hero, BigDouble damage, bool throughCover = true) =>
        new(hero, Entity.Invalid, Entity.Invalid, damage, damage, Vector3.Zero, throughCover);

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
        Faults.AssertNone(Game.Errors.Distinct());
    }

    public Entity[] All<T>() where T : struct => [.. Game.World.Filter.With<T>().Build()];

    public ref T Get<T>(Entity entity) where T : struct => ref Game.World.Store<T>().Get(entity);

    public bool Has<T>(Entity entity) where T : struct => Game.World.Store<T>().Has(entity);

    public HeroModel ModelOf(Entity hero) => Get<HeroComponent>(hero).model;

    public AliveUnitModel EnemyOf(Entity unit) => Get<UnitComponent>(unit).model;

    public Vector3 PlaceOf(Entity unit) => Get<UnitComponent>(unit).position;

    public string StateOf(Entity hero) => Get<HeroComponent>(hero).stateMachine.CurrentState!.Name;

    /// <summary>The row of a kind of enemy, for a test to change.</summary>
    public UnitDef Kind(string key) => Game.Get<UnitsModel>().Get(key).Def;

    /// <summary>All events of a kind from now on.</summary>
    public List<T> Watch<T>() where T : struct
    {
        var seen = new List<T>();
        Game.World.Events<T>().Subscribe(events => seen.AddRange(events));
        return seen;
    }

    /// <summary>How many such events there are in the next frame.</summary>
    public int Heard<T>() where T : struct
    {
        Game.RunFrames(1);
        return Game.World.Events<T>().Current.Length;
    }

    /// <summary>Publishes a request for the next frame to serve.</summary>
    public void Ask<T>(T request) where T : struct => Game.World.Requests<T>().Publish(request);

    /// <summary>Publishes requests and plays the frame that serves them.</summary>
    public void Publish<T>(params T[] requests) where T : struct
    {
        foreach (var request in requests)
            Ask(request);
        Game.RunFrames(1);
    }

    public Entity Spawn(string kind = Trooper, float x = 0, float z = 20) => Spawn(kind, new Vector3(x, 0, z), Quaternion.Identity, Entity.Invalid);

    /// <summary>An enemy comes in from the side, bound for the first spot of a kind.</summary>
    public Entity Send(string kind, Func<ShootSpotComponent, bool> isWanted)
    {
        var spot = All<ShootSpotComponent>().First(each => !Get<ShootSpotComponent>(each).bossOnly && isWanted(Get<ShootSpotComponent>(each)));
        return Spawn(kind, new Vector3(-7, Get<ShootSpotComponent>(spot).root.Position.Y, 11.3f), Quaternion.Identity, spot);
    }

    public void Boost(Entity hero, HeroParameter parameter, double amount) =>
        ModelOf(hero).Boosts.RegisterAdditiveValue(ModelOf(hero).Lifetime, parameter, amount, BoostInfos.Initial);

    public void Hurt(Entity hero, BigDouble damage, bool throughCover = true) => Strike(HitOnHero(hero, damage, throughCover));

    public void Kill(Entity unit) => Strike(HitOnUnit(unit, Deadly));

    /// <summary>All that is seen under a name.</summary>
    public IEnumerable<Element> Shown(string name, Element? within = null) => Game.Shown(within).Where(element => element.Name == name);

    protected Entity Spawn(string kind, Vector3 place, Quaternion turn, Entity spot)
    {
        var before = Units;
        Publish(new UnitSpawnRequest(kind, place, turn, spot, Grounded: false));
        return Units.Except(before).First();
    }

    // The second frame is the one in which everybody hears of the hit.
    void Strike<T>(T hit) where T : struct
    {
        Publish(hit);
        Game.RunFrames(1);
    }
}
