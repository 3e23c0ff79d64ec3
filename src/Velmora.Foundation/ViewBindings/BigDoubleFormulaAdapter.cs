/*
 * Lets the base class compute view formulas in BigDouble: Parse builds the formula, and Read gives
 * a getter for a variable found by name.
 */
using Engine.ViewBinding;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.ViewBindings;

/// <summary>A formula with big numbers: {formula_big('cost * count')}.</summary>
[ViewFunction("formula_big")]
public sealed class BigDoubleFormulaAdapter : FormulaAdapter<BigDouble, ViewVariableBigDouble>
{
    private protected override Formula<BigDouble> Parse(string expression) => new FormulaBigDouble(expression);

    /// <summary>
    /// The getters read Value when they are called, not here; a variable of another kind gives
    /// null.
    /// </summary>
    private protected override Func<BigDouble>? Read(ViewVariable variable) => variable switch
    {
        ViewVariableBigDouble number => () => number.Value,
        ViewVariableFloat number => () => number.Value,
        ViewVariableInt number => () => number.Value,
        ViewVariableBool truth => () => truth.Value ? 1 : 0,
        _ => null,
    };
}
