/*
 * Computes formulas in int, so each step is cut to a whole number and not just the end result: 2 ^
 * -1 * 4 is 0, because 2 ^ -1 already is.
 */
using System.Globalization;
using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Whole numbers: fractions are cut off, and a table never fails by dividing by zero.</summary>
sealed class ExpressionParserInt : ExpressionParser<int>
{
    public static readonly ExpressionParserInt Instance = new();

    /// <summary>
    /// This style accepts a decimal point if only zeros follow: "2.0" gives 2, while "2.5" fails
    /// and the reader refuses the formula.
    /// </summary>
    public override bool TryParse(string digits, out int value) => int.TryParse(digits, NumberStyles.Number, CultureInfo.InvariantCulture, out value);
    public override int Convert(int value) => value;

    public override int Negate(int value) => -value;
    public override int Add(int left, int right) => left + right;
    public override int Subtract(int left, int right) => left - right;
    public override int Multiply(int left, int right) => left * right;
    /// <summary>
    /// The cast selects the division of ProtectedInt, so its rule for a zero divisor applies in
    /// place of the exception of int.
    /// </summary>
    public override int Divide(int left, int right) => (ProtectedInt)left / right;
    /// <summary>
    /// A zero divisor gives back left, since the quotient is multiplied by 0.
    /// </summary>
    public override int Remainder(int left, int right) => left - Divide(left, right) * right;
    public override int Power(int left, int right) => (int)Math.Pow(left, right);

    public override bool IsEqual(int left, int right) => left == right;
    public override bool IsLess(int left, int right) => left < right;

    public override int Round(int value) => value;
    public override int Floor(int value) => value;
    public override int Ceiling(int value) => value;
    /// <summary>
    /// Relies on the small addition in Log: Math.Log(1000, 10) gives 2.9999999999999996, which the
    /// cast alone would cut to 2.
    /// </summary>
    public override int Log10(int value) => Log(value, 10);
    // The logarithm of an exact power may come out a hair too small.
    public override int Log(int value, int @base) => (int)(Math.Log(value, @base) + 1e-12);
}
