/*
 * Supplies the arithmetic of one number type and keeps each read formula under its text, so equal
 * texts share one expression per parser object. Read hands a new text to an ExpressionReader,
 * which calls back into these operations while it reads and again whenever its steps are computed.
 */
namespace Velmora.ExpressionParser;

/// <summary>How formulas compute in one type of number, and every text that was read for it.</summary>
abstract class ExpressionParser<T>
{
    readonly Dictionary<string, Expression<T>> expressions = [];

    public Expression<T> Read(string text)
    {
        // The text is added only after it was read, so a faulty one throws anew at each call.
        if (!expressions.TryGetValue(text, out var expression))
            expressions.Add(text, expression = new ExpressionReader<T>(text, this).Read());
        return expression;
    }

    public abstract bool TryParse(string digits, out T value);
    public abstract T Convert(int value);

    public abstract T Negate(T value);
    public abstract T Add(T left, T right);
    public abstract T Subtract(T left, T right);
    public abstract T Multiply(T left, T right);
    public abstract T Divide(T left, T right);
    public abstract T Remainder(T left, T right);
    public abstract T Power(T left, T right);

    public abstract bool IsEqual(T left, T right);
    public abstract bool IsLess(T left, T right);

    public abstract T Round(T value);
    public abstract T Floor(T value);
    public abstract T Ceiling(T value);
    public abstract T Log10(T value);
    public abstract T Log(T value, T @base);

    public T Truth(bool value) => Convert(value ? 1 : 0);
    /// <summary>
    /// Rests on IsEqual, so -3 is true, and a fraction within the float tolerance of zero is false.
    /// </summary>
    public bool IsTrue(T value) => !IsEqual(value, Convert(0));
}
