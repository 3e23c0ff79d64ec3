using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Among enemies on patrol, only those in the heroes' zone show their health bars.</summary>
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
