/*
 * Has no None, so Common is 0 here but 1 in ItemsRarity.
 */
namespace Game.Domain.Definitions;

public enum StatsRarity
{
    Common,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}
