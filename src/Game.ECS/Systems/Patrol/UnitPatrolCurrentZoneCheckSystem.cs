/*
 * Compares the zone of each patrolling unit with that of the first selected hero, every frame, so
 * the marker follows a hero who changes zones.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>Marks the enemies of the zone in which the player's hero is.</summary>
public sealed class UnitPatrolCurrentZoneCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;
    [Inject] readonly ComponentStore<UnitFromCurrentPatrolZoneMarker> nearHeroes;

    Filter patrols;
    Filter selectedHeroes;

    public override void OnAwake()
    {
        patrols = World.Filter.With<UnitComponent>().With<PatrolZoneComponent>().Build();
        selectedHeroes = World.Filter.With<HeroSelectedMarker>().With<PatrolZoneComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // With no hero selected the markers stay as they were, so the last known zone remains the
        // current one.
        if (selectedHeroes.IsEmpty)
            return;
        var zone = zones.Get(selectedHeroes.First()).zoneNumber;
        foreach (var unit in patrols)
            nearHeroes.Toggle(unit, zones.Get(unit).zoneNumber == zone);
    }
}
