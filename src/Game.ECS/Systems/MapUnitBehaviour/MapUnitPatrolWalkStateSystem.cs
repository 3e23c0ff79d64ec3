/*
 * Walks patrolling units to a free place of their own mission. SetOut makes the walk state for the
 * processor: it has the location find room among the comrades, sets the speed and starts the
 * navigation. OnUpdate then reports PatrolWalkDone for each walking unit that isn't navigating.
 */
using Game.Domain.Units;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Systems.MapUnits;
using Game.ECS.Systems.Missions;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>A stroll to any place of the mission.</summary>
public sealed class MapUnitPatrolWalkStateSystem : SystemBase
{
    const float Speed = 2;

    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<PatrolStateComponent> walks;

    readonly List<(UnitModel Unit, Vector3 Place)> taken = [];
    StateProcessor<PatrolStateComponent> processor;
    Filter living;

    public override void OnAwake()
    {
        processor = new(World.Filter.With<MapUnitComponent>().With<MapUnitStates.Patrol.Walk>().Build(), SetOut);
        living = World.Filter.With<MapUnitComponent>().Without<MapUnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // Goes first, so that SetOut can start a navigation before the loop below takes its
        // absence for an arrival.
        processor.Process();
        foreach (var unit in processor.Entities)
            if (!World.IsNavigating(unit))
                units.Get(unit).stateMachine.PatrolWalkDone();
    }

    public override void Dispose() => processor.Dispose();

    PatrolStateComponent SetOut(Entity entity)
    {
        var unit = units.Get(entity);
        var target = spawners.Get(unit.spawnerEntity).location.FindRoom(unit.model, FindComrades(unit));
        desiredSpeeds.Set(entity, new() { value = Speed });
        World.StartNavigation(entity, target + MapUnitsSpawnSystem.GetLift(unit.model));
        return new() { target = target };
    }

    // Where the others of the mission stand, or will.
    List<(UnitModel Unit, Vector3 Place)> FindComrades(in MapUnitComponent unit)
    {
        // The one list is refilled on each call, so a result holds only until the next.
        taken.Clear();
        foreach (var other in living)
            if (other != unit.selfEntity && units.Get(other).spawnerEntity == unit.spawnerEntity)
                taken.Add((units.Get(other).model, walks.TryGet(other, out var walk) ? walk.target : units.Get(other).position.Flat()));
        return taken;
    }

    struct PatrolStateComponent
    {
        public Vector3 target;
    }
}
