using Game.Domain.Definitions;
using Game.Domain.Store;
using Velmora.Purchasing;

namespace Game.UI.Widgets.Store;

static class StoreShelves
{
    /// <summary>The cards that the player can use now. What is bought for money and kept is bought once.</summary>
    public static IEnumerable<StoreItemModel> OnSale(this StoreItemsModel storeItems, IPurchasing purchasing) =>
        storeItems.AvailableValues.Where(item => item.ItemType != StoreItemType.IapPurchase || !purchasing.HasProduct(item.Key));
}
