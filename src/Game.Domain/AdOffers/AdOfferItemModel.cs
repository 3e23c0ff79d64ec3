/*
 * Works out the amount and the conditions from the row at each read.
 */
using Velmora.ExpressionParser;

namespace Game.Domain.AdOffers;

/// <summary>A currency that an offer can hold.</summary>
public sealed class AdOfferItemModel(AdOfferItemDef def, FormulaContext<BigDouble> ctx, FormulaContext<int> predicateCtx)
{
    public string CurrencyKey => def.currency;

    /// <summary>
    /// A row without a formula gives 0, which keeps the item locked.
    /// </summary>
    public BigDouble CurrencyAmount => def.currencyAmount?.Calc(ctx) ?? 0;

    public bool IsEnabled => def.conditionExpression.Holds(predicateCtx);

    public bool IsUnlocked => IsEnabled && CurrencyAmount > 0;
}
