namespace Game.ECS.Components.Units;

/// <summary>Rides on another unit.</summary>
public struct UnitChildMarker;

/// <summary>Was called by another unit's ability.</summary>
public struct UnitConjuredMarker;

public struct UnitBossMarker;

public struct UnitIsRaidBossMarker;

public struct UnitKamikazeMarker;

/// <summary>Does something else than stand on its spot and shoot.</summary>
public struct UnitSpecialMarker;

/// <summary>None of those who ride on this unit is alive.</summary>
public struct UnitsChildrenDestroyedMarker;

/// <summary>Must not come to harm.</summary>
public struct UnitCivilianMarker;
