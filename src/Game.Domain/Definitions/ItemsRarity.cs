/*
 * Names item rarities, with None at zero, so Common is 1.
 */
namespace Game.Domain.Definitions;

public enum ItemsRarity
{
    None,
    Common,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}
