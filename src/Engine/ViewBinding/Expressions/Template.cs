namespace Engine.ViewBinding.Expressions;

/// <summary>A text of a view file, with parts that follow the view's variables.</summary>
sealed class Template(params TemplatePart[] parts)
{
    /// <summary>The one expression that the whole text consists of, if it does.</summary>
    public Expression? Expression => parts is [ExpressionPart { Format: "" } part] ? part.Expression : null;

    /// <summary>The text, if it never changes.</summary>
    public string? FixedText => parts switch
    {
        [] => "",
        [LiteralPart part] => part.Text,
        [ExpressionPart { Format: "", Expression: ValueExpression { IsFixed: true } value }] => value.ToString(),
        _ => null,
    };

    /// <summary>Every text that the file alone can tell: those with a variable in them are left out.</summary>
    public IEnumerable<string> KnownTexts =>
        parts.Aggregate<TemplatePart, IEnumerable<string>>([""], (texts, part) => texts.SelectMany(_ => part.KnownTexts, (text, next) => text + next));

    /// <summary>What the text surely begins with.</summary>
    public string Beginning => parts is [LiteralPart part, ..] ? part.Text : "";

    public void AppendTo(TextBuilder text, LiveView view)
    {
        foreach (var part in parts)
            part.AppendTo(text, view);
    }

    /// <summary>Finds out, before any variable has a value, whether the text can be read as a kind of value.</summary>
    public void Check<T>(SpanReader<T> read)
    {
        if (Expression is { } expression && !expression.CanBe(typeof(T)))
            throw new FormatException(typeof(T) == typeof(bool) ? "true or false" : typeof(T) == typeof(int) ? "a whole number" : "a number");
        foreach (var text in KnownTexts)
            read(text);
    }

    public T Read<T>(LiveView view, SpanReader<T> read)
    {
        // A single variable is read directly: written as a text, big numbers would lose digits.
        var variable = (Expression as ValueExpression)?.In(view);
        if (variable is ViewVariable<T> same)
            return same.Value;
        if (variable is { IsNumber: true } && NumberConversion<T>.FromDouble is { } convert)
            return convert(variable.AsNumber);
        using var text = TextBuilder.Take();
        AppendTo(text, view);
        return read(text.Written);
    }
}

abstract class TemplatePart
{
    public virtual IEnumerable<string> KnownTexts => [];

    public abstract void AppendTo(TextBuilder text, LiveView view);
}

sealed class LiteralPart(string text) : TemplatePart
{
    public string Text => text;

    public override IEnumerable<string> KnownTexts => [text];

    public override void AppendTo(TextBuilder written, LiveView view) => written.Append(text);
}

sealed class ExpressionPart(Expression expression, string format = "") : TemplatePart
{
    public Expression Expression => expression;

    public string Format => format;

    public override void AppendTo(TextBuilder text, LiveView view) => expression.AppendTo(text, format, view);
}

sealed class ChoicePart(Expression condition, Template whenTrue, Template whenFalse) : TemplatePart
{
    public override IEnumerable<string> KnownTexts => whenTrue.KnownTexts.Concat(whenFalse.KnownTexts);

    public override void AppendTo(TextBuilder text, LiveView view) => (condition.IsTrue(view) ? whenTrue : whenFalse).AppendTo(text, view);
}

/// <summary>A localization key, perhaps with values for the numbered places in its text.</summary>
sealed class LocalizedPart(Template key, Template[] values) : TemplatePart
{
    public override void AppendTo(TextBuilder text, LiveView view)
    {
        using var built = TextBuilder.Take();
        key.AppendTo(built, view);
        if (ViewText.Localize is { } localize)
            ViewText.Format(localize(built), view.Contexts, values, view, text);
        else
            text.Append(built.Written);
    }
}
