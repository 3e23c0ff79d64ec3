/*
 * Describes a drop of currency, the form that a DropDef takes under the name "currency".
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, DDEImpl(typeof(DropDef), "currency")]
public sealed class CurrencyDropDef : DropDef
{
    [DDE("currency"), KeyOf(typeof(CurrencyDef))] public string currency;
    /// <summary>
    /// The amount has columns for a fixed number, a range and a formula. All four are optional, and
    /// this class doesn't choose between them.
    /// </summary>
    [DDE("amount", null)] public ProtectedBigDouble? amount;
    [DDE("min", null)] public ProtectedBigDouble? min;
    [DDE("max", null)] public ProtectedBigDouble? max;
    [DDE("formula_amount", null)] public FormulaBigDouble? formulaAmount;
}
