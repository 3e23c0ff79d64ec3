using Velmora.Numerics;

namespace Game.UI.Views.Store;

public interface IStoreIapItemState
{
    string StoreItemKey { get; }

    string PriceString { get; }

    string RewardCurrencyKey { get; }

    BigDouble RewardAmount { get; }

    BigDouble RewardMultiplier { get; }

    int PackSize { get; }

    bool IsBestValue { get; }

    void Purchase();
}

public sealed class StoreIapItemView : AutoView<IStoreIapItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("store_item_key", () => State.StoreItemKey, "Gems_1"),
        this.Variable("price_string", () => State.PriceString, "$1.99"),
        this.Variable("reward_amount", () => State.RewardAmount, 100),
        this.Variable("reward_multiplier", () => State.RewardMultiplier, 1),
        this.Variable("reward_currency_key", () => State.RewardCurrencyKey, "Gems"),
        this.Variable("pack_size", () => State.PackSize, 1),
        this.Variable("is_best_value", () => State.IsBestValue),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("purchase", () => State.Purchase())];
}
