namespace Game.Domain.Heroes;

/// A hero has a new level. It can be read in the next frame.
public readonly record struct HeroLevelUpEvent(string HeroGuid);
