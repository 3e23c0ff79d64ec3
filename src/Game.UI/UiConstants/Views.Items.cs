/*
 * Gives the addresses of the item views: the inventory entry, the item page, and the menus for
 * re-rolling, upgrading, comparing and automatic deletion. Each address ends in "View", which the
 * field names omit.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Items
        {
            public static readonly WidgetViewReference InventoryItem = Make("ui/Items/Inventory Item View");
            public static readonly WidgetViewReference ItemPage = Make("ui/Items/Item Page View");
            public static readonly WidgetViewReference ItemReRollMenu = Make("ui/Items/Item ReRoll Menu View");
            public static readonly WidgetViewReference ItemUpgradeMenu = Make("ui/Items/Item Upgrade Menu View");
            /// <summary>
            /// The menu is plural, "Items Auto Delete", and the entry below is singular, "Item Auto
            /// Delete"; the addresses follow the same pattern.
            /// </summary>
            public static readonly WidgetViewReference ItemsAutoDeleteMenu = Make("ui/Items/Items Auto Delete Menu View");
            public static readonly WidgetViewReference ItemAutoDeleteItem = Make("ui/Items/Item Auto Delete Item View");
            public static readonly WidgetViewReference ComparableItem = Make("ui/Items/Comparable Item View");
            public static readonly WidgetViewReference ComparableItemsListMenu = Make("ui/Items/Comparable Items List Menu View");
            public static readonly WidgetViewReference MarkedToDeleteItem = Make("ui/Items/Marked To Delete Item View");
        }
    }
}
