/*
 * Names what a timed income brings; Currency is the default.
 */
namespace Game.Domain.Definitions;

public enum RewardTypes
{
    Currency,
    Item,
}
