using Game.ECS.Scripts;

namespace Game.ECS.Requests.Heroes;

/// <summary>A hero is to take a place in the street. The point says which way to look, how far to turn, and where the barricade stands.</summary>
public readonly record struct HeroSpawnRequest(string Guid, HeroSpawnPointConfig Point);
