using Engine.Reactive;

namespace Velmora.ExpressionParser;

/// <summary>Values by level. Each has its own formula, the last one serves all further levels; "n" is the level, from 0.</summary>
public abstract class FormulaBaseList<T>
{
    readonly ExpressionParser<T> parser;
    readonly Func<T>[] formulas;
    readonly List<T> values = [];
    T n = default!;

    private protected FormulaBaseList(IReadOnlyList<string> expressions, ExpressionParser<T> parser)
    {
        this.parser = parser;
        Expressions = expressions;
        var context = new FormulaContext<T>(Lifetime.Eternal);
        context.RegisterVariable("n", () => n);
        formulas = [.. expressions.Select(text => parser.Read(text).Bind(context))];
    }

    /// <summary>The texts.</summary>
    public IReadOnlyList<string> Expressions { get; }

    /// <summary>Whether there is something to compute.</summary>
    public bool IsValid => formulas.Length > 0;

    /// <summary>The value of a level, computed once.</summary>
    public T this[int index]
    {
        get
        {
            if (index < 0)
                throw new ArgumentOutOfRangeException(nameof(index), "index must be positive");
            if (!IsValid)
                throw new InvalidOperationException("Has no formula or formula invalid");
            while (values.Count <= index)
            {
                n = parser.Convert(values.Count);
                values.Add(formulas[Math.Min(values.Count, formulas.Length - 1)]());
            }
            return values[index];
        }
    }
}
