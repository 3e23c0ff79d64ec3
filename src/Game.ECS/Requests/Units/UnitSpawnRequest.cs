namespace Game.ECS.Requests.Units;

/// <summary>An enemy of a kind appears, and makes for its shoot spot or begins its round. A grounded one is put on the nearest ground that it can walk on.</summary>
public readonly record struct UnitSpawnRequest(string Key, Vector3 Position, Quaternion Rotation, Entity ShootSpotEntity, bool Grounded,
    Entity StealthMissionSpawnSpot = default);
