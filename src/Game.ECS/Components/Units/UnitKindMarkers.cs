namespace Game.ECS.Components.Units;

/// Rides on another unit.
public struct UnitChildMarker;

/// Was called by another unit's ability.
public struct UnitConjuredMarker;

public struct UnitBossMarker;

public struct UnitIsRaidBossMarker;

public struct UnitKamikazeMarker;

/// Does something else than stand on its spot and shoot.
public struct UnitSpecialMarker;

/// None of those who ride on this unit is alive.
public struct UnitsChildrenDestroyedMarker;

/// Must not come to harm.
public struct UnitCivilianMarker;
