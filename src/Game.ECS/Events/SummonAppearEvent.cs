namespace Game.ECS.Events;

/// A hero, or whatever else was in a pack, comes out of the summon's box.
public readonly record struct SummonAppearEvent(string HeroKey);
