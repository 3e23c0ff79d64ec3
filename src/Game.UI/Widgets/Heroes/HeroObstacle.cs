using Game.Domain.Heroes;

namespace Game.UI.Widgets.Heroes;

/// <summary>Says why a button that makes a hero stronger is grey. The answer is the key of a text; where nothing is in the way it is empty.</summary>
static class HeroObstacle
{
    public const string None = "";

    /// <summary>What is in the way of another level, whatever it costs.</summary>
    public static string OfLevel(HeroModel hero) => hero switch
    {
        { IsUnlocked: false } => "HEROES_NOT_RECRUITED",
        { Slot: null } => "HEROES_NOT_IN_SQUAD",
        { Slot.AtMaxLevel: true } => "HEROES_MAX_LEVEL",
        { Slot.LevelUpAvailability.Type: HeroLevelUpAvailabilityType.RequireLevelRange } => "HEROES_LEVEL_RANGE",
        _ => None,
    };

    /// <summary>What is in the way of another tier, whatever it costs. Heroes who are yet to come can rise too.</summary>
    public static string OfTier(HeroModel hero) => hero.AtMaxTier ? "HEROES_MAX_TIER" : None;
}
