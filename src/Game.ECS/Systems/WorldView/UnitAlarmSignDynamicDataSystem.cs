/*
 * Puts a sign over living units that have raised the alarm, civilians excepted. Owners picks the
 * units, and Write fills in place and distance from the unit component alone.
 */
using Engine.Reactive;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

public sealed class UnitAlarmSignDynamicDataSystem : EntityDynamicDataSystem<UnitAlarmSignDynamicData>
{
    [Inject] readonly ComponentStore<UnitComponent> units;

    // Civilians cry out at a shot too, but they don't betray the heroes.
    protected override FilterBuilder Owners =>
        World.Filter.With<UnitComponent>().With<UnitRaisedAlarmComponent>().Without<UnitCivilianMarker>().Without<UnitDeadMarker>();

    protected override UnitAlarmSignDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, UnitAlarmSignDynamicData data)
    {
        ref readonly var unit = ref units.Get(entity);
        // Shares the health bar's offset, while the distance below is measured to the unit's
        // position without it.
        data.WorldPos = unit.position + unit.healthBarUiOffset;
        data.Distance.Value = DistanceTo(unit.position);
    }
}
