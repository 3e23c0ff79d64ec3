using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Marks the units that fight from behind cover. A unit that has left its spot has left the cover too.</summary>
public sealed class UnitCoverCheckSystem : SystemBase
{
    const float Reach = 0.6f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat> fighting;
    [Inject] readonly ComponentStore<ShootSpotComponent> spots;
    [Inject] readonly ComponentStore<UnitHasCoverMarker> covered;

    Filter all;

    public override void OnAwake() => all = World.Filter.With<UnitComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in all)
        {
            ref var unit = ref units.Get(entity);
            ref var spot = ref spots.Get(unit.currentSpotEntity);
            covered.Toggle(entity, spot.hasCover && fighting.Has(entity) && Vector3.Distance(unit.position, spot.root.Position) < Reach);
        }
    }
}
