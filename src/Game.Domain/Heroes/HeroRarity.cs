namespace Game.Domain.Heroes;

/// The numbers are tiers.
public enum HeroRarity
{
    Rare = 5,
    Epic,
    EpicPlus,
    Legendary,
    LegendaryPlus,
    Mythical,
    MythicalPlus,
    Immortal,
    ImmortalPlus,
    Supreme,
    SupremePlus,
}
