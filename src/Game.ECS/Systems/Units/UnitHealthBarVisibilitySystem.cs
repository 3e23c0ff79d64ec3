using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Of those who walk their rounds, only the enemies of the heroes' zone show their health.</summary>
public sealed class UnitHealthBarVisibilitySystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitHealthBarVisibleMarker> visible;
    [Inject] readonly ComponentStore<UnitFromCurrentPatrolZoneMarker> nearHeroes;

    Filter patrols;

    public override void OnAwake() => patrols = World.Filter.With<UnitHasHealthBarMarker>().With<PatrolComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var unit in patrols)
            visible.Toggle(unit, nearHeroes.Has(unit));
    }
}
