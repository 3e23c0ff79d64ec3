/*
 * Computes formulas over ProtectedInt by passing the arithmetic to the int parser, with implicit
 * conversions unwrapping the operands and wrapping the result. The rules of the int parser for
 * literals, cut fractions and zero divisors therefore hold here too. The cache of read texts is
 * separate, because an expression is bound to its number type.
 */
using Velmora.Numerics;

namespace Velmora.ExpressionParser;

/// <summary>Nothing in this game uses it. Protected whole numbers, which compute as the plain ones they hold.</summary>
sealed class ExpressionParserProtectedInt : ExpressionParser<ProtectedInt>
{
    public static readonly ExpressionParserProtectedInt Instance = new();

    /// <summary>
    /// Only its operations are called, not its Read, so its cache gets nothing from here.
    /// </summary>
    static readonly ExpressionParserInt plain = ExpressionParserInt.Instance;

    /// <summary>
    /// An out argument must have exactly the type of the parameter, so the int lands in a local
    /// first and is converted afterwards.
    /// </summary>
    public override bool TryParse(string digits, out ProtectedInt value)
    {
        var read = plain.TryParse(digits, out var number);
        value = number;
        return read;
    }

    public override ProtectedInt Convert(int value) => value;

    public override ProtectedInt Negate(ProtectedInt value) => plain.Negate(value);
    public override ProtectedInt Add(ProtectedInt left, ProtectedInt right) => plain.Add(left, right);
    public override ProtectedInt Subtract(ProtectedInt left, ProtectedInt right) => plain.Subtract(left, right);
    public override ProtectedInt Multiply(ProtectedInt left, ProtectedInt right) => plain.Multiply(left, right);
    public override ProtectedInt Divide(ProtectedInt left, ProtectedInt right) => plain.Divide(left, right);
    public override ProtectedInt Remainder(ProtectedInt left, ProtectedInt right) => plain.Remainder(left, right);
    public override ProtectedInt Power(ProtectedInt left, ProtectedInt right) => plain.Power(left, right);

    public override bool IsEqual(ProtectedInt left, ProtectedInt right) => plain.IsEqual(left, right);
    public override bool IsLess(ProtectedInt left, ProtectedInt right) => plain.IsLess(left, right);

    /// <summary>
    /// The value is whole already, so it is returned without being unwrapped.
    /// </summary>
    public override ProtectedInt Round(ProtectedInt value) => value;
    public override ProtectedInt Floor(ProtectedInt value) => value;
    public override ProtectedInt Ceiling(ProtectedInt value) => value;
    public override ProtectedInt Log10(ProtectedInt value) => plain.Log10(value);
    public override ProtectedInt Log(ProtectedInt value, ProtectedInt @base) => plain.Log(value, @base);
}
