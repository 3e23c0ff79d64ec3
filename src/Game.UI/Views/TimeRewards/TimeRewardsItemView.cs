using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.TimeRewards;

public interface ITimeRewardsItemState
{
    /// <summary>"Currency" or "Item".</summary>
    string RewardType { get; }

    string CurrencyKey { get; }

    string ItemKey { get; }

    string Rarity { get; }

    BigDouble Amount { get; }

    void OpenInfo();
}

public sealed class TimeRewardsItemView : AutoView<ITimeRewardsItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("reward_type", () => State.RewardType, RewardTypes.Currency),
        this.Variable("currency_key", () => State.CurrencyKey, "Bucks"),
        this.Variable("item_key", () => State.ItemKey, "any_body"),
        this.Variable("rarity", () => State.Rarity, ItemsRarity.Common),
        this.Variable("amount", () => State.Amount, 128000),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_info", () => State.OpenInfo())];
}
