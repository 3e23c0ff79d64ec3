namespace Game.ECS.Components.Units;

/// The unit has a health bar, shown or not.
public struct UnitHasHealthBarMarker;

public struct UnitHealthBarVisibleMarker;

/// The weak spot of a raid boss is pointed out.
public struct UnitCriticalPointVisibleMarker;

/// No enemy is on the screen, and the arrow at its edge points to this one.
public struct UnitNearestToShootMarker;

/// The player's aim does not stick to the unit for some seconds.
public struct UnitImmuneToAimLockMarker
{
    public float duration;
}
