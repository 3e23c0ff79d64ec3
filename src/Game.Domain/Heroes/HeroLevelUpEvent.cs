namespace Game.Domain.Heroes;

/// <summary>A hero has a new level. It can be read in the next frame.</summary>
public readonly record struct HeroLevelUpEvent(string HeroGuid);
