/*
 * Supplies the whole-number formula and the variable getters with which the base class computes in
 * int.
 */
using Engine.ViewBinding;
using Velmora.ExpressionParser;

namespace Velmora.ViewBindings;

/// <summary>A formula with whole numbers only: {formula_int('max_tier - tier')}.</summary>
[ViewFunction("formula_int")]
public sealed class IntFormulaAdapter : FormulaAdapter<int, ViewVariableInt>
{
    private protected override Formula<int> Parse(string expression) => new FormulaInt(expression);

    /// <summary>
    /// Float and BigDouble variables give null, so no fraction is dropped unnoticed.
    /// </summary>
    private protected override Func<int>? Read(ViewVariable variable) => variable switch
    {
        ViewVariableInt number => () => number.Value,
        ViewVariableBool truth => () => truth.Value ? 1 : 0,
        _ => null,
    };
}
