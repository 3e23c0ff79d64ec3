/*
 * Sells goods for real money. The price comes from the purchasing service, as text for the card
 * and as a number for StorePackState, which compares the packs by it.
 */
using Game.Domain.Store;
using Game.UI.Flows.Hub;
using Game.UI.Views.Store;
using Velmora.Numerics;

namespace Game.UI.Widgets.Store;

/// <summary>Something that the store sells for money.</summary>
public sealed class StoreIapItemWidget(string storeItemKey) : StorePackWidget(storeItemKey);

sealed class StoreIapItemState() : StorePackState<StoreIapItemWidget>(UiConstants.Views.Store.StoreIapItem), IStoreIapItemState
{
    public string PriceString => purchasing.GetLocalizedPriceString(StoreItemKey);

    public BigDouble RewardMultiplier => CurrencyItem.RewardMultiplier;

    public void Purchase() => world.InitiateFlow(new PurchaseIapStoreItemFlow(StoreItemKey));

    /// <summary>
    /// Only the amount counts here; the currency of the localized price is dropped.
    /// </summary>
    protected override BigDouble PriceOf(StoreItemModel item) => (double)purchasing.GetLocalizedPrice(item.Key).Amount;
}
