namespace Game.ECS.Requests.MapUnits;

/// <summary>An enemy appears on the map, at its mission. Raid bosses stand in the middle.</summary>
public readonly record struct MapUnitSpawnRequest(Entity LocationEntity, Vector3 Position, Vector3 SpawnerPosition, string UnitKey);
