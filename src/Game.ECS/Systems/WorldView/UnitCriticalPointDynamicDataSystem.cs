/*
 * Marks the critical points of units that carry the visible marker. Owners decides which units
 * have one, and Write places the data on the point itself, with no offset.
 */
using Engine.Reactive;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

public sealed class UnitCriticalPointDynamicDataSystem : EntityDynamicDataSystem<UnitCriticalPointDynamicData>
{
    [Inject] readonly ComponentStore<CriticalPointComponent> criticalPoints;

    protected override FilterBuilder Owners => World.Filter.With<UnitComponent>().With<CriticalPointComponent>().With<UnitCriticalPointVisibleMarker>();

    protected override UnitCriticalPointDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, UnitCriticalPointDynamicData data)
    {
        data.WorldPos = criticalPoints.Get(entity).point.Position;
        // Reads back the place just written, so WorldPos has to be set first.
        data.Distance.Value = DistanceTo(data.WorldPos);
    }
}
