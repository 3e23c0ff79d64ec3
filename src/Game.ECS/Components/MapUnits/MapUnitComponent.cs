using Game.Domain.Units;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.MapUnits;

/// An enemy on the hub's map.
public struct MapUnitComponent
{
    public UnitModel model;
    public Entity selfEntity;

    /// The mission that it belongs to.
    public Entity spawnerEntity;

    public StateMachine<MapUnitComponent> stateMachine;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}

public struct MapUnitDeadMarker;

/// The map's hero attacks from there.
public struct MapUnitInDangerMarker
{
    public Vector3 dangerPosition;
}
