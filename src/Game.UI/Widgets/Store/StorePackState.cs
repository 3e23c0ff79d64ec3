using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Store;
using Velmora.Numerics;
using Velmora.Purchasing;

namespace Game.UI.Widgets.Store;

/// <summary>The card of an amount of some currency that the store sells.</summary>
public abstract class StorePackWidget(string storeItemKey) : StatefulWidget
{
    public string StoreItemKey => storeItemKey;
}

abstract class StorePackState<TWidget> : ViewState<TWidget> where TWidget : StorePackWidget
{
    [Inject] protected readonly World world;
    [Inject] protected readonly StoreItemsModel storeItems;
    [Inject] protected readonly StoreCurrencyItemsModel currencyItems;
    [Inject] protected readonly IPurchasing purchasing;

    readonly Computed<WidgetViewReference> view;
    readonly Computed<int> packSize;
    readonly Computed<bool> isBestValue;

    protected StorePackState(WidgetViewReference usualView)
    {
        view = new(StateLifetime, () => StoreItem.UiPrefabOverride is { } special ? UiConstants.Views.Make(special) : usualView);
        packSize = new(StateLifetime, () => Rivals.Count(rival => GoodsOf(rival).Reward <= CurrencyItem.Reward));
        isBestValue = new(StateLifetime, () => Rivals.All(rival => rival == StoreItem || IsBetterThan(rival)) && Rivals.Count() > 1);
    }

    public sealed override WidgetViewReference View => view.Value;

    public string StoreItemKey => Widget.StoreItemKey;

    public string RewardCurrencyKey => CurrencyItem.RewardCurrency;

    public BigDouble RewardAmount => CurrencyItem.Reward;

    /// <summary>Which place the pack has among those of its category, from the smallest.</summary>
    public int PackSize => packSize.Value;

    /// <summary>Whether no other pack of the category gives as much for the price.</summary>
    public bool IsBestValue => isBestValue.Value;

    protected StoreItemModel StoreItem => storeItems.Get(StoreItemKey);

    protected StoreCurrencyItemModel CurrencyItem => GoodsOf(StoreItem);

    IEnumerable<StoreItemModel> Rivals => storeItems.OnSale(purchasing).Where(item => item.Category == StoreItem.Category && item.ItemType == StoreItem.ItemType);

    protected abstract BigDouble PriceOf(StoreItemModel item);

    protected StoreCurrencyItemModel GoodsOf(StoreItemModel item) => currencyItems.Get(item.CurrencyPurchaseKey!);

    // A store that is not open yet has no prices, so nothing is divided by them.
    bool IsBetterThan(StoreItemModel rival) => CurrencyItem.Reward * PriceOf(rival) > GoodsOf(rival).Reward * PriceOf(StoreItem);
}
