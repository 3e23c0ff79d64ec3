namespace Game.ECS.Components.Units;

/// <summary>The unit has a health bar, shown or not.</summary>
public struct UnitHasHealthBarMarker;

public struct UnitHealthBarVisibleMarker;

/// <summary>The weak spot of a raid boss is pointed out.</summary>
public struct UnitCriticalPointVisibleMarker;

/// <summary>No enemy is on the screen, and the arrow at its edge points to this one.</summary>
public struct UnitNearestToShootMarker;

/// <summary>The player's aim does not stick to the unit for some seconds.</summary>
public struct UnitImmuneToAimLockMarker
{
    public float duration;
}
