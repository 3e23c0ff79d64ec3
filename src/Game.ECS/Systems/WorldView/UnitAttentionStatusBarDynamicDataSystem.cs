/*
 * Shows how far a patrolling unit's search for an enemy has come. Owners picks the searching
 * units, and Write copies the search's timer and length beside place and distance.
 */
using Engine.Reactive;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

public sealed class UnitAttentionStatusBarDynamicDataSystem : EntityDynamicDataSystem<UnitAttentionStatusBarUiDynamicData>
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Patrol.SearchEnemy> searches;

    protected override int UsualCount => 4;

    /// <summary>
    /// Being marked to be triggered is enough to drop out, even while the search component is still
    /// there.
    /// </summary>
    protected override FilterBuilder Owners => World.Filter.With<UnitComponent>().With<UnitStates.Patrol.SearchEnemy>()
        .Without<UnitDeadMarker>().Without<UnitTriggeredMarker>().Without<UnitShouldBeTriggeredMarker>();

    protected override UnitAttentionStatusBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, UnitAttentionStatusBarUiDynamicData data)
    {
        ref readonly var unit = ref units.Get(entity);
        ref readonly var search = ref searches.Get(entity);
        // Timer and length go over undivided, so a length of zero arrives as zero.
        data.CurrentTriggerDuration.Value = search.durationTimer;
        data.MaxTriggerDuration.Value = search.duration;
        data.WorldPos = unit.position + unit.healthBarUiOffset;
        data.Distance.Value = DistanceTo(unit.position);
    }
}
