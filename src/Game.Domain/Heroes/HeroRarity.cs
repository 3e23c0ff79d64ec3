/*
 * Numbers the rarities from 5 to 15 without gaps, so tiers cast directly.
 */
namespace Game.Domain.Heroes;

/// <summary>The numbers are tiers.</summary>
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
