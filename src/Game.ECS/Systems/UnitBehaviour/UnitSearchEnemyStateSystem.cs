using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A unit that searches long enough finds the heroes. One that began because it saw somebody gives up when it sees nobody any more.</summary>
public sealed class UnitSearchEnemyStateSystem : SystemBase
{
    const float GiveUpTime = 0.1f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Patrol.SearchEnemy> searches;
    [Inject] readonly ComponentStore<UnitFieldOfViewComponent> fieldsOfView;
    [Inject] readonly ComponentStore<UnitEnemyDetectedMarker> detections;

    Filter searching;
    Filter livingHeroes;

    public override void OnAwake()
    {
        // In a puzzle they search too, though they have no field of view.
        searching = World.Filter.With<UnitComponent>().With<UnitStates.Patrol.SearchEnemy>()
            .Without<UnitDeadMarker>().Without<UnitTriggeredMarker>().Without<UnitShouldBeTriggeredMarker>().Build();
        livingHeroes = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (livingHeroes.IsEmpty)
            return;
        foreach (var entity in searching)
        {
            ref var search = ref searches.Get(entity);
            search.durationTimer -= deltaTime;
            if (search.durationTimer <= 0)
                detections.Set(entity, new() { heroEntity = livingHeroes.First() });
            else if (!search.searchWithoutSight && !fieldsOfView.Get(entity).isEnemySight)
                units.Get(entity).stateMachine.StartPatrolIdle(GiveUpTime);
        }
    }
}
