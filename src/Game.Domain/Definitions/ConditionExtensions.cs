using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

static class ConditionExtensions
{
    /// <summary>Whether a condition of a table holds. A row without one asks for nothing.</summary>
    public static bool Holds(this FormulaPredicate? condition, FormulaContext<int> context) => condition == null || condition.Calc(context);
}
