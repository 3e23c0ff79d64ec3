/*
 * Asks for a destructible, chosen by key, at a position and rotation.
 */
namespace Game.ECS.Requests.Destructibles;

public readonly record struct DestructibleSpawnRequest(string Key, Vector3 Position, Quaternion Rotation);
