/*
 * Feeds the health bars of units that are marked to show one and aren't dead. Write hands over the
 * unit's model, and takes the place from the position component.
 */
using Engine.Reactive;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

public sealed class UnitHealthBarDynamicDataSystem : EntityDynamicDataSystem<UnitHealthBarUiDynamicData>
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    protected override int UsualCount => 16;

    protected override FilterBuilder Owners =>
        World.Filter.With<UnitComponent>().With<PositionComponent>().With<UnitHealthBarVisibleMarker>().Without<UnitStates.Dead>();

    protected override UnitHealthBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, UnitHealthBarUiDynamicData data)
    {
        ref readonly var unit = ref units.Get(entity);
        // Read once for both place and distance; the offset goes only into the place, so it
        // doesn't change the distance.
        var position = positions.Get(entity).position;
        data.Unit.Value = unit.model;
        data.WorldPos = position + unit.healthBarUiOffset;
        data.Distance = DistanceTo(position);
    }
}
