using Game.Domain.Definitions;

namespace Game.UI.Views.Summons;

public interface ISummonDropChanceItemState
{
    string DropKey { get; }

    float Weight { get; }

    float Percent { get; }

    /// <summary>"hero", "currency" or "item".</summary>
    string DropType { get; }

    /// <summary>Which hero, currency or item it is; empty for any hero.</summary>
    string ItemKey { get; }

    string ItemRarity { get; }

    bool IsRare { get; }
}

public sealed class SummonDropChanceItemView : AutoView<ISummonDropChanceItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("drop_key", () => State.DropKey, "Gems"),
        this.Variable("weight", () => State.Weight, 8),
        this.Variable("percent", () => State.Percent, 8),
        this.Variable("drop_type", () => State.DropType, "currency"),
        this.Variable("item_key", () => State.ItemKey, "Gems"),
        this.Variable("item_rarity", () => State.ItemRarity, ItemsRarity.Common),
        this.Variable("is_rare", () => State.IsRare),
    ];
}
