/*
 * Gives the store entries and their category fixed addresses under ui/Store. Field names repeat
 * the addresses word for word, without the spaces. The store's container in the hub is addressed
 * in HubMenu.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Store
        {
            public static readonly WidgetViewReference StoreIapItem = Make("ui/Store/Store Iap Item");
            public static readonly WidgetViewReference StoreIapItemLargest = Make("ui/Store/Store Iap Item Largest");
            public static readonly WidgetViewReference StoreGiftItem = Make("ui/Store/Store Gift Item");
            public static readonly WidgetViewReference StoreCurrencyItem = Make("ui/Store/Store Currency Item");
            public static readonly WidgetViewReference StoreCategory = Make("ui/Store/Store Category");
        }
    }
}
