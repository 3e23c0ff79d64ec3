namespace Velmora.ExpressionParser;

/// <summary>A formula that was read, before anyone said what its variables are. Contexts share it.</summary>
sealed class Expression<T>(string text, ExpressionStep<T> result, string[] variables)
{
    /// <summary>Whether it always gives the same value.</summary>
    public bool IsConstant => variables.Length == 0;

    public T Compute() => result([]);

    public Func<T> Bind(VariableContext<T> context, string? place = null)
    {
        var values = new Func<T>[variables.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = context.Find(variables[i]) ?? context.FindLater(variables[i], place)
                ?? throw new FormulaException(FormulaException.Locate($"Variable '{variables[i]}' is not defined where \"{text}\" is computed", place));
        return () => result(values);
    }
}

/// <summary>One computation of a formula, given the functions of its variables.</summary>
delegate T ExpressionStep<T>(Func<T>[] variables);
