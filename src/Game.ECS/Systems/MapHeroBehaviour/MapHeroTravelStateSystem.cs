/*
 * Walks a hero in the Travel state to the uncleared mission with the lowest level number. SetOut
 * prepares the hero by dropping the target of the last fight and setting the speed. On each update
 * HasArrived checks the spawner stored in the state: if it is near enough the fight starts with
 * it, or else Travel chooses the spawner again and asks for a path where one is needed.
 */
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.MapHeroBehaviour;

/// <summary>Leads the hero to the next open mission. After the last one the hero stays there.</summary>
public sealed class MapHeroTravelStateSystem : SystemBase
{
    const float Speed = 4.5f;
    const float ArrivalInRadii = 1.3f;

    [Inject] readonly ComponentStore<MapHeroComponent> heroes;
    [Inject] readonly ComponentStore<MapHeroStates.Travel> travels;
    [Inject] readonly ComponentStore<MapHeroHasTargetMarker> targets;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<StartNavigationRequestComponent> starts;
    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;

    StateProcessor<MapHeroTravelStateComponent> processor;
    Filter uncleared;

    public override void OnAwake()
    {
        processor = new(World.Filter.With<MapHeroComponent>().With<MapHeroStates.Travel>().Build(), SetOut);
        uncleared = World.Filter.With<MissionSpawnerComponent>().Without<MissionSpawnerCompletedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var hero in processor.Entities)
            if (travels.Get(hero).nextSpawnerEntity is var next && HasArrived(hero, next))
                heroes.Get(hero).stateMachine.StartFight(next);
            else
                Travel(hero);
    }

    public override void Dispose() => processor.Dispose();

    MapHeroTravelStateComponent SetOut(Entity hero)
    {
        targets.Remove(hero);
        desiredSpeeds.Set(hero, new() { value = Speed });
        return default;
    }

    /// <summary>
    /// False for an entity without a MissionSpawnerComponent. The hero stops short of the centre:
    /// with a spawn radius of 10, the fight starts at a distance of 13.
    /// </summary>
    bool HasArrived(Entity hero, Entity spawner) =>
        spawners.TryGet(spawner, out var next)
        && Vector3.Distance(heroes.Get(hero).position, next.position) <= ArrivalInRadii * next.location.Def.spawnRadius;

    void Travel(Entity hero)
    {
        // A reference into the state component, so the assignment at the end of the method stores
        // the spawner that HasArrived checks on the next update.
        ref var current = ref travels.Get(hero).nextSpawnerEntity;
        var next = FindNextSpawner();
        // Asks for a path only when the goal has changed or the hero isn't navigating, so that a
        // walk under way isn't started over on each update.
        if (spawners.Has(next) && (next != current || !World.IsNavigating(hero)))
            starts.Set(hero, new() { endPoint = spawners.Get(next).position });
        current = next;
    }

    Entity FindNextSpawner()
    {
        // With no uncleared mission the invalid entity is returned. Among equal level numbers the
        // last one in the filter's order wins, because the comparison lets equals through.
        var (found, least) = (Entity.Invalid, int.MaxValue);
        foreach (var spawner in uncleared)
            if (spawners.Get(spawner).location.LevelNumber is var number && number <= least)
                (found, least) = (spawner, number);
        return found;
    }

    struct MapHeroTravelStateComponent;
}
