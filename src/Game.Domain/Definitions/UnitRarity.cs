/*
 * Ranks units by rarity; UnitDef falls back to Common.
 */
namespace Game.Domain.Definitions;

public enum UnitRarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
