namespace Game.ECS.Requests.Destructibles;

public readonly record struct DestructibleSpawnRequest(string key, Vector3 position, Quaternion rotation);
