using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Velmora.Numerics;

namespace Game.UI.Widgets.Items;

/// <summary>Says why a button of an item's screen is grey. The answer is the key of a text; where nothing is in the way it is empty.</summary>
static class ItemObstacle
{
    public const string None = "";
    public const string NotWorn = "ITEM_OBSTACLE_NotWorn";

    /// <summary>What is in the way of another level, whatever it costs.</summary>
    public static string OfLevel(EquippedSlotModel slot) => slot.AtMaxPossibleLevel ? "ITEM_OBSTACLE_TopLevel" : slot.AtMaxLevel ? "ITEM_OBSTACLE_Rarity" : None;

    /// <summary>What is in the way of a new roll, whatever it costs.</summary>
    public static string OfReRoll(ReceivedItemModel item) => item.HasStatsToReRoll ? None : item.LockedStatsCount > 0 ? "ITEM_OBSTACLE_AllLocked" : "ITEM_OBSTACLE_NoBonus";

    /// <summary>How much the player lacks of the first currency that is short.</summary>
    public static BigDouble Shortage(this CurrenciesModel currencies, Dictionary<string, BigDouble> price) =>
        currencies.TryFindShortage(price, out var key) ? price[key] - currencies.Get(key).Amount : 0;
}
