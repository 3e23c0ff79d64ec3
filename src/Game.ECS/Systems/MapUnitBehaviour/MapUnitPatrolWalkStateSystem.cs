using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Systems.MapUnits;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// A stroll to any place of the mission.
public sealed class MapUnitPatrolWalkStateSystem : SystemBase
{
    const float Speed = 2;

    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;

    StateProcessor<PatrolStateComponent> processor;

    public override void OnAwake() => processor = new(World.Filter.With<MapUnitComponent>().With<MapUnitStates.Patrol.Walk>().Build(), SetOut);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var unit in processor.Entities)
            if (!World.IsNavigating(unit))
                units.Get(unit).stateMachine.PatrolWalkDone();
    }

    public override void Dispose() => processor.Dispose();

    PatrolStateComponent SetOut(Entity entity)
    {
        var unit = units.Get(entity);
        var spawner = spawners.Get(unit.spawnerEntity);
        desiredSpeeds.Set(entity, new() { value = Speed });
        World.StartNavigation(entity, spawner.position + RandomUtils.InsideUnitSphere() * spawner.location.MapSpawnBox + MapUnitsSpawnSystem.GetLift(unit.model));
        return default;
    }

    struct PatrolStateComponent;
}
