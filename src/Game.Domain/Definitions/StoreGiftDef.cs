/*
 * Describes a free amount of one currency with a delay in seconds; the amount is a formula, and
 * the condition may be null.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class StoreGiftDef
{
    [DDE("key")] public string key;
    [DDE("condition_expression", null)] public FormulaPredicate? conditionExpression;
    [DDE("currency"), KeyOf(typeof(CurrencyDef))] public string currency;
    [DDE("delay_seconds")] public float delaySeconds;
    [DDE("amount")] public FormulaBigDouble amount;
}
