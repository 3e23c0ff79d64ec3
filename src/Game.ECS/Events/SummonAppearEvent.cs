namespace Game.ECS.Events;

/// <summary>A hero, or whatever else was in a pack, comes out of the summon's box.</summary>
public readonly record struct SummonAppearEvent(string HeroKey);
