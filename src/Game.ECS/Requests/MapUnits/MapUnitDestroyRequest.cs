namespace Game.ECS.Requests.MapUnits;

/// <summary>An enemy leaves the map.</summary>
public readonly record struct MapUnitDestroyRequest(Entity UnitEntityId);
