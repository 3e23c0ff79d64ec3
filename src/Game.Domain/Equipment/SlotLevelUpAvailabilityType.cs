/*
 * Tells the outcomes of a slot level-up check apart; UpgradeItemSlotCommandHandler pays only on
 * Available.
 */
namespace Game.Domain.Equipment;

public enum SlotLevelUpAvailabilityType
{
    NotEnoughCurrency,
    RequireRarity,
    Available,
    MaxedOut,
}
