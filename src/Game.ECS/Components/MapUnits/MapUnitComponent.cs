using Game.Domain.Units;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.MapUnits;

/// <summary>An enemy on the hub's map.</summary>
public struct MapUnitComponent
{
    public UnitModel model;
    public Entity selfEntity;

    /// <summary>The mission that it belongs to.</summary>
    public Entity spawnerEntity;

    public StateMachine<MapUnitComponent> stateMachine;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}

public struct MapUnitDeadMarker;

/// <summary>The map's hero attacks from there.</summary>
public struct MapUnitInDangerMarker
{
    public Vector3 dangerPosition;
}
