using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Points out the weak spot of a living raid boss; of some only when all their parts are shot off.</summary>
public sealed class UnitCriticalPointVisibilitySystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> dead;
    [Inject] readonly ComponentStore<UnitsChildrenDestroyedMarker> stripped;
    [Inject] readonly ComponentStore<UnitCriticalPointVisibleMarker> shown;

    Filter raidBosses;

    public override void OnAwake() => raidBosses = World.Filter.With<UnitComponent>().With<UnitIsRaidBossMarker>().With<CriticalPointComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var boss in raidBosses)
            shown.Toggle(boss, !dead.Has(boss) && (stripped.Has(boss) || !units.Get(boss).model.ShowCriticalPointOnSegmentsDestroyed));
    }
}
