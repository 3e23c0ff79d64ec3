/*
 * Describes an ad offer with its show and cooldown times in seconds and the currencies in it. The
 * unlock condition belongs to the whole offer, while each item has a condition of its own.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class AdOfferDef
{
    [DDE("key")] public string key;
    [DDE("show_time_seconds", 0)] public float showTimeSeconds;
    [DDE("cooldown_time_seconds", 0)] public float cooldownTimeSeconds;
    [DDE("unlock_condition", null)] public FormulaPredicate? unlockCondition;
    /// <summary>
    /// Empty, not null, when the row lists none.
    /// </summary>
    [DDE("currency_offers", DDE.Empty)] public List<AdOfferItemDef> currencyOffers;
}

[DDEObject]
public sealed class AdOfferItemDef
{
    [DDE("currency"), KeyOf(typeof(CurrencyDef))] public string currency;
    [DDE("currency_amount", null)] public FormulaBigDouble? currencyAmount;
    [DDE("condition_expression", null)] public FormulaPredicate? conditionExpression;
}
