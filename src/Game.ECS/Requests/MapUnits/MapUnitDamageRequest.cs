namespace Game.ECS.Requests.MapUnits;

/// <summary>The map's hero has hit an enemy.</summary>
public readonly record struct MapUnitDamageRequest(Entity MapUnitId);
