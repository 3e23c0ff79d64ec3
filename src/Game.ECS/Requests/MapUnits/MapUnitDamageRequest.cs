namespace Game.ECS.Requests.MapUnits;

/// The map's hero has hit an enemy.
public readonly record struct MapUnitDamageRequest(Entity MapUnitId);
