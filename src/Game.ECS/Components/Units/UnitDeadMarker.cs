namespace Game.ECS.Components.Units;

public struct UnitDeadMarker;
