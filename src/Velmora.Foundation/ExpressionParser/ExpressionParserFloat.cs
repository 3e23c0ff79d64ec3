/*
 * Computes formulas in single precision with the operators of float and with MathF. Only equality
 * allows for rounding: that reaches =, != and every test of truth, while the order comparisons
 * stay exact.
 */
using System.Globalization;

namespace Velmora.ExpressionParser;

/// <summary>Fractions. Two count as equal when only rounding tells them apart.</summary>
sealed class ExpressionParserFloat : ExpressionParser<float>
{
    public static readonly ExpressionParserFloat Instance = new();

    public override bool TryParse(string digits, out float value) => float.TryParse(digits, CultureInfo.InvariantCulture, out value);
    public override float Convert(int value) => value;

    public override float Negate(float value) => -value;
    public override float Add(float left, float right) => left + right;
    public override float Subtract(float left, float right) => left - right;
    public override float Multiply(float left, float right) => left * right;
    public override float Divide(float left, float right) => left / right;
    public override float Remainder(float left, float right) => left % right;
    public override float Power(float left, float right) => MathF.Pow(left, right);

    /// <summary>
    /// The tolerance is a millionth of the larger magnitude: 1000000 and 1000000.5 differ by 0.5,
    /// less than about 1, and count as equal. The second term keeps the tolerance above zero,
    /// without which 0 would not equal 0 under the strict comparison.
    /// </summary>
    public override bool IsEqual(float left, float right) =>
        Math.Abs(left - right) < Math.Max(1e-6f * Math.Max(Math.Abs(left), Math.Abs(right)), 8 * float.Epsilon);

    public override bool IsLess(float left, float right) => left < right;

    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2, and 3.5 gives 4.
    /// </summary>
    public override float Round(float value) => MathF.Round(value);
    public override float Floor(float value) => MathF.Floor(value);
    public override float Ceiling(float value) => MathF.Ceiling(value);
    public override float Log10(float value) => MathF.Log10(value);
    public override float Log(float value, float @base) => MathF.Log(value, @base);
}
