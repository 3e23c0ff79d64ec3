using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Velmora.GameProperties;

namespace Game.Tests.Battle;

/// The first mission with no hero shooting and no enemy but those that a test calls.
sealed class QuietStreet : IDisposable
{
    public const string Trooper = "Desert_1_Unit_1";

    public QuietStreet()
    {
        Game.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.BotsAutoAim, false));
        Game.Location.CurrentSpawnCount = Game.Location.GlobalSpawnCount;
        foreach (var unit in All<UnitComponent>())
            Publish(new UnitDestroyRequest(unit));
    }

    public WholeGame Game { get; } = new();

    public Entity[] Heroes => All<HeroComponent>();

    public void Dispose() => Game.Dispose();

    public Entity[] All<T>() where T : struct => [.. Game.World.Filter.With<T>().Build()];

    public ref T Get<T>(Entity entity) where T : struct => ref Game.World.Store<T>().Get(entity);

    public bool Has<T>(Entity entity) where T : struct => Game.World.Store<T>().Has(entity);

    public AliveUnitModel Model(Entity unit) => Get<UnitComponent>(unit).model;

    /// The row of a kind of enemy, for a test to change.
    public UnitDef Kind(string key) => Game.Get<UnitsModel>().Get(key).Def;

    /// Publishes requests and plays the frame that serves them.
    public void Publish<T>(params T[] requests) where T : struct
    {
        foreach (var request in requests)
            Game.World.Requests<T>().Publish(request);
        Game.RunFrames(1);
    }

    public Entity Spawn(string kind = Trooper, float x = 0, float z = 20) =>
        Spawn(new UnitSpawnRequest(kind, new Vector3(x, 0, z), Quaternion.Identity, Entity.Invalid, Grounded: false));

    /// An enemy comes in from the side, bound for the first spot of a kind.
    public Entity Send(string kind, Func<ShootSpotComponent, bool> isWanted)
    {
        var spot = All<ShootSpotComponent>().First(each => !Get<ShootSpotComponent>(each).bossOnly && isWanted(Get<ShootSpotComponent>(each)));
        return Spawn(new UnitSpawnRequest(kind, new Vector3(-7, Get<ShootSpotComponent>(spot).root.Position.Y, 11.3f), Quaternion.Identity, spot, Grounded: false));
    }

    public Vector3 PlaceOf(Entity unit) => Get<UnitComponent>(unit).position;

    public static UnitDamageRequest Hit(Entity unit, double damage) => new(unit, Entity.Invalid, Entity.Invalid, Entity.Invalid, damage, Vector3.Zero);

    public void Kill(Entity unit) => Publish(Hit(unit, 1e9));

    Entity Spawn(UnitSpawnRequest request)
    {
        var before = All<UnitComponent>();
        Publish(request);
        return All<UnitComponent>().Except(before).First();
    }
}
