/*
 * Sells goods for a currency of the game. StorePackState compares the packs and asks PriceOf for
 * their prices; this state adds the price, whether the player can pay it, and the flow that buys.
 */
using Game.Domain.Currencies;
using Game.Domain.Store;
using Game.UI.Flows.Hub;
using Game.UI.Views.Store;
using Velmora.Numerics;

namespace Game.UI.Widgets.Store;

/// <summary>Something that the store sells for a currency.</summary>
public sealed class StoreCurrencyItemWidget(string storeItemKey) : StorePackWidget(storeItemKey);

sealed class StoreCurrencyItemState() : StorePackState<StoreCurrencyItemWidget>(UiConstants.Views.Store.StoreCurrencyItem), IStoreCurrencyItemState
{
    [Inject] readonly CurrenciesModel currencies;

    public string PriceCurrency => CurrencyItem.PriceCurrency!;

    public BigDouble PriceAmount => CurrencyItem.Price;

    public bool IsAffordable => currencies.Get(PriceCurrency).IsEnough(PriceAmount);

    public void Purchase() => world.InitiateFlow(new PurchaseCurrencyStoreItemFlow(StoreItemKey));

    /// <summary>
    /// Must use the item passed in, as the base class asks for rivals too.
    /// </summary>
    protected override BigDouble PriceOf(StoreItemModel item) => GoodsOf(item).Price;
}
