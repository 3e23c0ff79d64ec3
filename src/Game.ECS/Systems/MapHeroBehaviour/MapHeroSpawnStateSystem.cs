/*
 * Takes the frame time off the duration in the hero's Spawn state, and calls SpawnDone when
 * nothing is left. The time left is kept in the component, so this system has no state of its own
 * beyond the filter.
 */
using Game.ECS.Components.MapHeroes;

namespace Game.ECS.Systems.MapHeroBehaviour;

/// <summary>The hero waits a moment before setting out.</summary>
public sealed class MapHeroSpawnStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapHeroComponent> heroes;
    [Inject] readonly ComponentStore<MapHeroStates.Spawn> spawns;

    Filter spawning;

    public override void OnAwake() => spawning = World.Filter.With<MapHeroComponent>().With<MapHeroStates.Spawn>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in spawning)
            if ((spawns.Get(hero).duration -= deltaTime) <= 0)
                heroes.Get(hero).stateMachine.SpawnDone();
    }
}
