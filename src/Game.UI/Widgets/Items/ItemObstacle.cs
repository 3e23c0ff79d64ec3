using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Velmora.Numerics;

namespace Game.UI.Widgets.Items;

/// Says why a button of an item's screen is grey. The names are the ends of text keys; where nothing is in the way they are empty.
static class ItemObstacle
{
    public const string None = "";
    public const string NotWorn = "NotWorn";

    /// What is in the way of another level, whatever it costs.
    public static string OfLevel(EquippedSlotModel slot) => slot.AtMaxPossibleLevel ? "TopLevel" : slot.AtMaxLevel ? "Rarity" : None;

    /// What is in the way of a new roll, whatever it costs.
    public static string OfReRoll(ReceivedItemModel item) => item.HasStatsToReRoll ? None : item.LockedStatsCount > 0 ? "AllLocked" : "NoBonus";

    /// How much the player lacks of the first currency that is short.
    public static BigDouble Shortage(this CurrenciesModel currencies, Dictionary<string, BigDouble> price) =>
        currencies.TryFindShortage(price, out var key) ? price[key] - currencies.Get(key).Amount : 0;
}
