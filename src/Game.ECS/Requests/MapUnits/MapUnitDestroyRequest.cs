namespace Game.ECS.Requests.MapUnits;

/// An enemy leaves the map.
public readonly record struct MapUnitDestroyRequest(Entity UnitEntityId);
