/*
 * Sells one slot level: the handler finds the slot, turns its availability into an obstacle text,
 * and only without one pays, raises the level, counts the upgrade and requests a save. An unknown
 * slot key ends the command silently, while an obstacle is logged as an error.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Velmora.GameProperties;

namespace Game.Domain.Equipment;

/// <summary>Buys the next level of a slot.</summary>
public readonly record struct UpgradeItemSlotCommand(string SlotKey) : ICommand;

sealed class UpgradeItemSlotCommandHandler(EquippedSlotsModel slots, CurrenciesModel currencies) : ICommandHandler<UpgradeItemSlotCommand>
{
    public void Execute(CommandContext context, UpgradeItemSlotCommand command)
    {
        if (!slots.TryGet(command.SlotKey, out var slot))
            return;
        if (FindObstacle(slot.LevelUpAvailability) is { } obstacle)
        {
            Log.Error(obstacle);
            return;
        }
        // The price is read and paid while the slot still has its old level, so a price that
        // follows the level is not that of the level after next.
        currencies.Pay(slot.UpgradePrice);
        slot.Data.Level.Value++;
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.EquipmentItemUpgradedCount, 1));
        context.RequestUserDataSave();
    }

    /// <summary>
    /// Null means that nothing is in the way. The last arm takes MaxedOut and also any value
    /// without an arm of its own.
    /// </summary>
    static string? FindObstacle(SlotLevelUpAvailability availability) => availability.Type switch
    {
        SlotLevelUpAvailabilityType.Available => null,
        SlotLevelUpAvailabilityType.NotEnoughCurrency => "Not enough currency " + availability.NotEnoughCurrencyKey,
        SlotLevelUpAvailabilityType.RequireRarity => "Slot needs a rarer item",
        _ => "Slot at max lvl",
    };
}
