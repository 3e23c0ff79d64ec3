/*
 * Sets the rotation focus of each fighting unit to its danger position, which MovementSystem then
 * turns it towards. The focus is written anew in each update, so it follows a danger position that
 * changes.
 */
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.MapUnits;

/// <summary>Whoever fights on the map turns to where the attack comes from.</summary>
public sealed class MapUnitsRotationSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapUnitInDangerMarker> dangers;
    [Inject] readonly ComponentStore<RotationFocusComponent> focuses;

    Filter fighting;

    public override void OnAwake() => fighting = World.Filter.With<MapUnitStates.Fight>().With<MapUnitInDangerMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var unit in fighting)
            focuses.Set(unit, new() { focus = dangers.Get(unit).dangerPosition });
    }
}
