namespace Engine.ViewBinding.Expressions;

/// <summary>Something between braces in a view file: a value or a condition.</summary>
abstract class Expression
{
    public virtual bool IsCondition => true;

    public abstract bool IsTrue(LiveView view);

    /// <summary>Whether the result can be used as a kind of value. Other kinds are read out of its text.</summary>
    public bool CanBe(Type kind)
    {
        if (kind == typeof(bool))
            return IsCondition;
        var example = (this as ValueExpression)?.Example;
        return kind == typeof(float) ? example is { IsNumber: true } : kind != typeof(int) || example is ViewVariable<int>;
    }

    /// <summary>Whether the result can become the value of a variable.</summary>
    public bool CanFill(ViewVariable variable) =>
        CanBe(variable.ValueType) && (!variable.IsNumber || this is ValueExpression { Example.IsNumber: true });

    public virtual void AppendTo(TextBuilder text, string format, LiveView view) => text.Append(IsTrue(view) ? "true" : "false");
}

/// <summary>A variable of the view, the result of a function, or a value that stands in the file.</summary>
sealed class ValueExpression(ViewVariable example, int? place = null) : Expression
{
    /// <summary>A variable of the same kind. For a value that stands in the file, the value itself.</summary>
    public ViewVariable Example => example;

    public bool IsFixed => place == null;

    public override bool IsCondition => example is ViewVariable<bool>;

    public ViewVariable In(LiveView view) => place is { } index ? view.Variables[index] : example;

    public override bool IsTrue(LiveView view) => ((ViewVariable<bool>)In(view)).Value;

    public override void AppendTo(TextBuilder text, string format, LiveView view)
    {
        if (format.Length == 0)
            In(view).AppendValueTo(text);
        else
            In(view).AppendValueTo(text, format);
    }

    /// <summary>The variable as messages name it, or the value that stands in the file.</summary>
    public override string ToString()
    {
        if (!IsFixed)
            return $"'{example.Name}' ({example.TypeDisplayName})";
        using var text = TextBuilder.Take();
        example.AppendValueTo(text);
        return text.ToString();
    }
}

sealed class NotExpression(Expression inner) : Expression
{
    public override bool IsTrue(LiveView view) => !inner.IsTrue(view);
}

sealed class BothExpression(Expression first, Expression second) : Expression
{
    public override bool IsTrue(LiveView view) => first.IsTrue(view) && second.IsTrue(view);
}

sealed class EitherExpression(Expression first, Expression second) : Expression
{
    public override bool IsTrue(LiveView view) => first.IsTrue(view) || second.IsTrue(view);
}

sealed class ComparisonExpression(ValueExpression left, string sign, ValueExpression right) : Expression
{
    public static readonly string[] Signs = [">=", "<=", "==", "!=", ">", "<"];

    public override bool IsTrue(LiveView view)
    {
        var (one, other) = (left.In(view), right.In(view));
        var order = one.CompareTo(other);
        return sign switch
        {
            ">=" => order >= 0,
            "<=" => order <= 0,
            "==" => order == 0 || AreNearlyEqual(one, other),
            "!=" => order != 0 && !AreNearlyEqual(one, other),
            ">" => order > 0,
            _ => order < 0,
        };
    }

    // What was computed with fractions is rarely equal to the last digit.
    static bool AreNearlyEqual(ViewVariable one, ViewVariable other) =>
        (one is ViewVariable<float> || other is ViewVariable<float>)
        && Math.Abs(one.AsNumber - other.AsNumber) < 1e-6 * Math.Max(Math.Abs(one.AsNumber), Math.Abs(other.AsNumber));
}
