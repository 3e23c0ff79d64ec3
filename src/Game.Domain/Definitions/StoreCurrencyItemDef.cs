/*
 * Describes a store offer that gives one currency, for another currency or for real money.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class StoreCurrencyItemDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("price_currency", null), KeyOf(typeof(CurrencyDef))] public string? priceCurrency;
    /// <summary>
    /// Fault compares two yes-or-no answers: 5 without a currency fails, a currency with 0 fails,
    /// and 0 without a currency passes. A negative price counts as none.
    /// </summary>
    [DDE("price", 0)] public BigDouble price;
    [DDE("reward_currency"), KeyOf(typeof(CurrencyDef))] public string rewardCurrency;
    [DDE("reward")] public FormulaBigDouble reward;
    [DDE("first_purchase_multiplier", 1)] public BigDouble firstPurchaseMultiplier;

    // A card that sells for real money has neither a price nor a currency.
    public string? Fault => priceCurrency != null == price > 0 ? null : $"'{key}' has {(price > 0 ? "a price but no price_currency" : "a price_currency but no price")}";
}
