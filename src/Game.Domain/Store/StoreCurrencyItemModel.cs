using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Store;

/// <summary>An amount of a currency that the store sells.</summary>
public sealed class StoreCurrencyItemModel : Model<StoreCurrencyItemDef, StoreCurrencyItemData>
{
    readonly Computed<BigDouble> reward;

    public StoreCurrencyItemModel(Lifetime lifetime, StoreCurrencyItemDef def, StoreCurrencyItemData data, AppSharedNumberFormulaContext formulas)
        : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<BigDouble>(lifetime, formulas);
        reward = new(lifetime, () => def.reward.Calc(ctx));
    }

    public string Key => Def.key;

    /// <summary>Null for cards that sell for real money.</summary>
    public string? PriceCurrency => Def.priceCurrency;

    public BigDouble Price => Def.price;
    public string RewardCurrency => Def.rewardCurrency;
    public BigDouble Reward => reward.Value;

    /// <summary>Whether the next purchase is the first one and brings more.</summary>
    public bool HasRewardMultiplier => Data.PurchasedCount.Value == 0 && Def.firstPurchaseMultiplier > 1;

    public BigDouble RewardMultiplier => HasRewardMultiplier ? Def.firstPurchaseMultiplier : 1;

    public Drop BuildRewardDrop() => Drop.LootBox(
        CoreConstants.LootBoxTypes.StorePurchase,
        CoreConstants.LootBoxKeys.StorePurchase,
        Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, RewardCurrency, Reward * RewardMultiplier));
}
