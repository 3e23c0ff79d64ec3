/*
 * Holds the address of the inventory menu; the inventory item's address is in Items.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Inventory
        {
            public static readonly WidgetViewReference InventoryMenu = Make("ui/Inventory/Inventory Menu View");
        }
    }
}
