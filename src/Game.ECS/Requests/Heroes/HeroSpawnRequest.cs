using Game.ECS.Scripts;

namespace Game.ECS.Requests.Heroes;

/// A hero is to take a place in the street. The point says which way to look, how far to turn, and where the barricade stands.
public readonly record struct HeroSpawnRequest(string Guid, HeroSpawnPointConfig Point);
