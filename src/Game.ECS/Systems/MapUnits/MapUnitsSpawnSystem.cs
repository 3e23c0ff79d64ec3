/*
 * Makes and removes the map's enemies as requests ask for it, spawns before removals. ProcessSpawn
 * takes an object from the pool, scales and mutes it, fills the components of its entity and
 * starts its state machine. Remove takes back the scale and the muting before the object returns
 * to the pool. GetLift serves the spawning here and the goals of patrol walks alike.
 */
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Components.Common;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.MapUnits;
using Game.ECS.Scripts;
using Game.ECS.Systems.Units;
using Velmora.Pools;

namespace Game.ECS.Systems.MapUnits;

/// <summary>Brings enemies onto the map and takes them off it again. Their objects are those of the battle, made ready for a look from above.</summary>
public sealed class MapUnitsSpawnSystem : SystemBase
{
    const float Acceleration = 8;
    const float FlightHeight = 5;
    const float BossFlightHeight = 2;

    [Inject] readonly RequestChannel<MapUnitSpawnRequest> spawnRequests;
    [Inject] readonly RequestChannel<MapUnitDestroyRequest> destroyRequests;
    [Inject] readonly ComponentStore<MapUnitComponent> mapUnits;
    [Inject] readonly ComponentStore<MissionSpawnerInDangerMarker> dangers;
    [Inject] readonly UnitsModel units;
    [Inject] readonly WeaponsModel weapons;
    [Inject] readonly PrefabCache prefabs;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in spawnRequests.Consume())
            ProcessSpawn(request);
        foreach (ref readonly var request in destroyRequests.Consume())
            Remove(request.UnitEntityId);
    }

    /// <summary>Gives the object of an enemy back to the pool in its original state.</summary>
    public void Remove(Entity entity)
    {
        // An entity without a unit component is passed over.
        if (!mapUnits.TryGet(entity, out var unit))
            return;
        var made = World.Store<GameObjectComponent>().Get(entity).gameObject;
        Riders.Dismiss(made);
        // Prepare multiplies, so the inverse undoes the map scale: 0.5 at the spawn and 1 / 0.5 =
        // 2 here make 1 again. The map scale must not be zero.
        Prepare(made, 1 / unit.model.Def.mapScale, hasSound: true);
        GameObjectPool.Destroy(made);
    }

    /// <summary>How high above the map an enemy is.</summary>
    public static Vector3 GetLift(UnitModel model) => Vector3.UnitY * (model switch
    {
        { IsFlying: false } => 0,
        { IsBoss: true } => BossFlightHeight,
        _ => FlightHeight,
    });

    void ProcessSpawn(in MapUnitSpawnRequest request)
    {
        var model = units.Get(request.UnitKey);
        // A raid boss doesn't use the place drawn for it, but stands at the spawner's own
        // position.
        var position = (model.IsRaidBoss ? request.SpawnerPosition : request.Position) + GetLift(model);
        var made = GameObjectPool.Instantiate(prefabs.Get(model.Prefab), position, UnitsSpawnSystem.FacingSquad);
        var config = made.Get<UnitConfig>()!;
        var entity = config.entityProvider.Entity;
        Riders.Seat(made, model, units, prefabs);
        Prepare(made, model.Def.mapScale, hasSound: false);

        if (config.navMeshAgent is { } agent)
        {
            // Changes only what goes into the PositionComponent below. The object was already
            // placed at the earlier position.
            position = agent.FindGround(position).Flat();
            World.SetNavigationAgent(entity, agent);
        }
        else if (model.IsFlying)
            World.Set(entity, new FlyingAgentComponent());

        World.Set(entity, new GameObjectComponent { gameObject = made });
        World.Set(entity, new TransformComponent { transform = made.Transform });
        World.Set(entity, new PositionComponent { position = position });
        World.Set(entity, new RotationComponent { rotation = UnitsSpawnSystem.FacingSquad });
        World.Set(entity, new AccelerationComponent { value = Acceleration });
        // MovementSystem turns only actors with this component, so units with no speed of turning
        // go without.
        if (model.RotationSpeed > 0)
            World.Set(entity, new RotationSpeedComponent { rotationSpeed = model.RotationSpeed });
        if (model.WeaponKey != null)
            World.Set(entity, new WeaponComponent { projectileSpawnPoint = config.projectileSpawnPoint, model = weapons.Get(model.WeaponKey) });
        World.Set(entity, new WeaponGunnerAnimatorComponent());
        // Enemies called to a mission already under attack need the marker from the start, because
        // the encounter check marks only those alive when it runs.
        if (dangers.TryGet(request.LocationEntity, out var danger))
            World.Set(entity, new MapUnitInDangerMarker { dangerPosition = danger.dangerPosition });

        World.Set(entity, new MapUnitComponent { model = model, selfEntity = entity, spawnerEntity = request.LocationEntity, stateMachine = new(entity, World) });
        // Comes last, when the components are in place.
        mapUnits.Get(entity).stateMachine.StartSpawn();
    }

    static void Prepare(SceneObject made, float scale, bool hasSound)
    {
        // Keeps the proportions the object came with, and lets Remove reverse the change. Repeated
        // calls add up: two with 0.5 leave a quarter.
        made.Transform.LocalScale *= scale;
        made.Get<UnitConfig>()!.soundObject?.Active = hasSound;
    }
}
