/*
 * Computes formulas in big numbers, mostly through the operators and functions of BigDouble
 * itself. Literals and exponents pass through double, which limits their precision.
 */
using System.Globalization;
using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Big numbers.</summary>
sealed class ExpressionParserBigDouble : ExpressionParser<BigDouble>
{
    public static readonly ExpressionParserBigDouble Instance = new();

    /// <summary>
    /// The text is read as a double first, so only some 15 to 17 significant digits survive. A
    /// failed read leaves 0 in value.
    /// </summary>
    public override bool TryParse(string digits, out BigDouble value)
    {
        var read = double.TryParse(digits, CultureInfo.InvariantCulture, out var number);
        value = number;
        return read;
    }

    public override BigDouble Convert(int value) => value;

    public override BigDouble Negate(BigDouble value) => -value;
    public override BigDouble Add(BigDouble left, BigDouble right) => left + right;
    public override BigDouble Subtract(BigDouble left, BigDouble right) => left - right;
    public override BigDouble Multiply(BigDouble left, BigDouble right) => left * right;
    public override BigDouble Divide(BigDouble left, BigDouble right) => left / right;
    /// <summary>
    /// Floors the quotient, so the result takes the sign of the divisor: -7 % 3 gives -7 - 3 * -3 =
    /// 2, where the float parser gives -1.
    /// </summary>
    public override BigDouble Remainder(BigDouble left, BigDouble right) => left - right * BigDouble.Floor(left / right);
    public override BigDouble Power(BigDouble left, BigDouble right) => BigDouble.Pow(left, right.ToDoubleUnsafe());

    public override bool IsEqual(BigDouble left, BigDouble right) => left == right;
    public override bool IsLess(BigDouble left, BigDouble right) => left < right;

    public override BigDouble Round(BigDouble value) => BigDouble.Round(value);
    public override BigDouble Floor(BigDouble value) => BigDouble.Floor(value);
    public override BigDouble Ceiling(BigDouble value) => BigDouble.Ceiling(value);
    public override BigDouble Log10(BigDouble value) => BigDouble.Log10(value);
    public override BigDouble Log(BigDouble value, BigDouble @base) => BigDouble.Log(value, @base);
}
