/*
 * Lets the base class compute view formulas in float, with Parse building the formula and Read
 * turning a found variable into a getter.
 */
using Engine.ViewBinding;
using Velmora.ExpressionParser;

namespace Velmora.ViewBindings;

/// <summary>A formula with fractions: {formula('(atk + 5) / 2')}.</summary>
[ViewFunction("formula")]
public sealed class FloatFormulaAdapter : FormulaAdapter<float, ViewVariableFloat>
{
    private protected override Formula<float> Parse(string expression) => new FormulaFloat(expression);

    /// <summary>
    /// A big number is converted when the getter runs, so ToFloatOrThrow can fail during Adapt, not
    /// here.
    /// </summary>
    private protected override Func<float>? Read(ViewVariable variable) => variable switch
    {
        ViewVariableFloat number => () => number.Value,
        ViewVariableBigDouble number => () => number.Value.ToFloatOrThrow(),
        ViewVariableInt number => () => number.Value,
        ViewVariableBool truth => () => truth.Value ? 1 : 0,
        _ => null,
    };
}
