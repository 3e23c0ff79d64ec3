using Velmora.Numerics;

namespace Game.UI.Views.Store;

public interface IStoreCurrencyItemState
{
    string StoreItemKey { get; }

    string PriceCurrency { get; }

    string RewardCurrencyKey { get; }

    BigDouble RewardAmount { get; }

    BigDouble PriceAmount { get; }

    bool IsAffordable { get; }

    int PackSize { get; }

    bool IsBestValue { get; }

    void Purchase();
}

public sealed class StoreCurrencyItemView : AutoView<IStoreCurrencyItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("store_item_key", () => State.StoreItemKey, "Bucks_1"),
        this.Variable("price_amount", () => State.PriceAmount, 50),
        this.Variable("price_currency", () => State.PriceCurrency, "Gems"),
        this.Variable("is_affordable", () => State.IsAffordable, true),
        this.Variable("reward_amount", () => State.RewardAmount, 1500),
        this.Variable("reward_currency_key", () => State.RewardCurrencyKey, "Bucks"),
        this.Variable("pack_size", () => State.PackSize, 1),
        this.Variable("is_best_value", () => State.IsBestValue),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("purchase", () => State.Purchase())];
}
