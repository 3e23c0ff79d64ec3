namespace Velmora.ExpressionParser;

/// <summary>A text of the tables that computes a value from named variables. A text that cannot be understood is refused at once.</summary>
public abstract class Formula<T>
{
    readonly Expression<T>? expression;
    readonly T number = default!;

    private protected Formula(string? text, ExpressionParser<T> parser)
    {
        Expression = text;
        if (!string.IsNullOrEmpty(text))
            expression = parser.Read(text);
    }

    private protected Formula(T number) => (this.number, IsNumber) = (number, true);

    /// <summary>The text; none for a number that no table has.</summary>
    public string? Expression { get; }

    /// <summary>Whether there is something to compute.</summary>
    public bool IsValid => IsNumber || expression != null;

    bool IsNumber { get; }

    /// <summary>File and line, if it comes from a table.</summary>
    internal string? Place { get; init; }

    internal Func<T> Compile(FormulaContext<T> context) =>
        expression?.Bind(context, Place) ?? throw new InvalidOperationException("Has no formula or formula invalid");

    private protected T Evaluate(FormulaContext<T> context)
    {
        if (IsNumber)
            return number;
        return expression is { IsConstant: true } ? expression.Compute() : context.GetCompiled(this)();
    }
}
