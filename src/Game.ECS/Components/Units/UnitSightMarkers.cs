namespace Game.ECS.Components.Units;

public struct UnitHealthBarVisibleMarker;

/// The weak spot of a raid boss is pointed out.
public struct UnitCriticalPointVisibleMarker;

/// No enemy is on the screen, and the arrow at its edge points to this one.
public struct UnitNearestToShootMarker;
