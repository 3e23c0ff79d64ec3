/*
 * Opens the inventory, item and equipment menus, each on a route of its own above what is already
 * shown. The item menus go through PushPopup and the two equipment menus through PushScreen, so
 * the choice of helper decides overlay and transition. Each method returns a PushTask, so a caller
 * that needs to know when the player is done cannot learn it from the returned task.
 */
using Engine.Widgets.Routes;
using Game.UI.Widgets.Equipment;
using Game.UI.Widgets.Inventory;
using Game.UI.Widgets.Items;
using Game.UI.Widgets.Screens;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    public static Task PushInventoryMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "inventory_menu", static close => new InventoryPopupMenuWidget { OnClose = close }).PushTask;

    public static Task PushItemPageMenu(this NavigatorState navigator, string itemGuid) =>
        PushPopup(navigator, "item_page_menu", close => new ItemPagePopupWidget(itemGuid) { OnClose = close }).PushTask;

    public static Task PushItemReRollMenu(this NavigatorState navigator, string itemGuid) =>
        PushPopup(navigator, "re_roll_item_menu", close => new ItemReRollPopupMenuWidget(itemGuid) { OnClose = close }).PushTask;

    /// <summary>
    /// Takes the key of a slot, where the item page and the re-roll menu take the guid of an item.
    /// </summary>
    public static Task PushItemUpgradeMenu(this NavigatorState navigator, string slotKey) =>
        PushPopup(navigator, "upgrade_item_menu", close => new ItemUpgradePopupMenuWidget(slotKey) { OnClose = close }).PushTask;

    public static Task PushComparableItemsListMenu(this NavigatorState navigator, string slotKey) =>
        PushPopup(navigator, "comparable_items_list_menu", close => new ComparableItemsListPopupMenuWidget(slotKey) { OnClose = close }).PushTask;

    public static Task PushAutoDeleteItemsMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "auto_delete_items_menu", static close => new ItemsAutoDeletePopupMenuWidget { OnClose = close }).PushTask;

    /// <summary>
    /// The close action goes to the ScreenWidget frame; the equipment menu inside it gets none.
    /// PushScreen already returns the PushTask, so none is picked here.
    /// </summary>
    public static Task PushEquipmentMenu(this NavigatorState navigator) =>
        PushScreen(navigator, "equipment_menu_screen", static close => new ScreenWidget { Content = new EquipmentMenuWidget(), OnClose = close });

    /// <summary>
    /// This widget is pushed without a ScreenWidget around it, so it takes the close action itself.
    /// </summary>
    public static Task PushEquipmentDismantleMenu(this NavigatorState navigator) =>
        PushScreen(navigator, "equipment_dismantle_menu_screen", static close => new EquipmentDismantleMenuScreenWidget { OnClose = close });
}
