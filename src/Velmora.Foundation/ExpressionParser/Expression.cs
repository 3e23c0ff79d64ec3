namespace Velmora.ExpressionParser;

/// A formula that was read, before anyone said what its variables are. Contexts share it.
sealed class Expression<T>(string text, ExpressionStep<T> result, string[] variables)
{
    /// Whether it always gives the same value.
    public bool IsConstant => variables.Length == 0;

    public T Compute() => result([]);

    public Func<T> Bind(VariableContext<T> context, string place = "")
    {
        var values = Array.ConvertAll(variables, name => context.Find(name) ?? context.FindLater(name, place)
            ?? throw new FormulaException($"{place}Variable '{name}' is not defined where \"{text}\" is computed"));
        return () => result(values);
    }
}

/// One computation of a formula, given the functions of its variables.
delegate T ExpressionStep<T>(Func<T>[] variables);
