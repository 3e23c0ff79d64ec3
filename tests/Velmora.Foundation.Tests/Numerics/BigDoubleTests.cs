/*
 * Checks BigDouble, a number whose exponent may go far beyond that of a double, from reading and
 * writing to order, arithmetic, powers and rounding. Equality overlooks small differences, so
 * tests that care about digits compare the text, and those that compare values accept an error
 * below about a millionth. Results that are not finite become zero and leave a log entry.
 */
using Engine.Hosting;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class BigDoubleTests
{
    /// <summary>
    /// A decimal comma counts as a point, and spaces around the number are ignored. Large values
    /// are brought to one digit before the point, so 150E28 is written as 1.5E+30.
    /// </summary>
    [Theory]
    [InlineData("0", "0")]
    [InlineData("123", "123")]
    [InlineData("1,5", "1.5")]
    [InlineData(" -0.25 ", "-0.25")]
    [InlineData("123456789012345", "123456789012345")]
    [InlineData("1.5e10", "15000000000")]
    [InlineData("150E28", "1.5E+30")]
    [InlineData("2.5E400", "2.5E+400")]
    [InlineData("-2.5E-400", "-2.5E-400")]
    public void Text_is_read_and_written_again(string text, string written) =>
        Assert.Equal(written, BigDouble.Parse(text).ToString());

    /// <summary>
    /// An exponent without digits before it is no number either.
    /// </summary>
    [Theory]
    [InlineData("E5")]
    [InlineData("many")]
    [InlineData("")]
    public void Text_that_is_no_number_is_refused(string text) =>
        Assert.Throws<FormatException>(() => BigDouble.Parse(text));

    [Fact]
    public void Values_of_every_size_and_sign_stand_in_order()
    {
        // The neighbours are chosen to mislead: 9 has a larger first digit than 90, -900 is larger
        // than -100 in size but comes first, and 1E-400 would be zero as a double. 1.00001 differs
        // from 1 by more than equality overlooks.
        BigDouble[] ascending =
        [
            BigDouble.Parse("-1E400"), -900, -100, -0.5, BigDouble.Parse("-1E-400"), BigDouble.Zero,
            BigDouble.Parse("1E-400"), 0.5, 1, 1.00001, 9, 90, 500, 1e300, BigDouble.Parse("1E400"),
        ];
        for (var i = 0; i < ascending.Length; i++)
            for (var j = 0; j < ascending.Length; j++)
            {
                var (left, right) = (ascending[i], ascending[j]);
                // For ints CompareTo gives exactly -1, 0 or 1, so BigDouble has to return these
                // numbers and not just the right sign.
                Assert.Equal(i.CompareTo(j), left.CompareTo(right));
                Assert.Equal((i < j, i <= j, i > j, i >= j, i == j), (left < right, left <= right, left > right, left >= right, left == right));
            }
    }

    [Fact]
    public void Nothing_is_equal_however_it_came_about()
    {
        // Zero has to be the same value whether it is a default struct, a converted int, a
        // difference of huge numbers or a product with a small factor. An exponent left over from
        // the calculation would spoil this.
        Assert.Equal(BigDouble.Zero, default);
        Assert.Equal(BigDouble.Zero, 0);
        Assert.Equal(BigDouble.Zero, BigDouble.Parse("5E40") - BigDouble.Parse("5E40"));
        Assert.Equal(BigDouble.Zero, BigDouble.Zero * BigDouble.Parse("1E-10"));
        Assert.True(default(BigDouble) < 0.001);
    }

    [Fact]
    public void A_difference_of_less_than_a_millionth_is_overlooked()
    {
        // The differences are 0.0000009 and 0.000002, one on each side of the limit.
        Assert.True((BigDouble)1 == 1.0000009);
        Assert.False((BigDouble)1 == 1.000002);
        // In binary 1.2 - 1 is slightly below 0.2, so the product is 9.99… and not 10. The two are
        // written with different exponents, and equality must see across that border.
        Assert.True((BigDouble)10 == ((BigDouble)1.2 - 1) * 50);
    }

    /// <summary>
    /// 1 is lost beside 1E400, so sum and difference stay 1E+400. 99.5 + 0.5 crosses into the next
    /// power of ten, and -4E-200 / 2E200 ends at an exponent that no double has.
    /// </summary>
    [Theory]
    [InlineData("2", "3", "5", "-1", "6", "0.666666666666667")]
    [InlineData("1E400", "1", "1E+400", "1E+400", "1E+400", "1E+400")]
    [InlineData("-4E-200", "2E200", "2E+200", "-2E+200", "-8", "-2E-400")]
    [InlineData("99.5", "0.5", "100", "99", "49.75", "199")]
    public void Values_are_added_subtracted_multiplied_and_divided(
        string left, string right, string sum, string difference, string product, string quotient)
    {
        var (a, b) = (BigDouble.Parse(left), BigDouble.Parse(right));
        Assert.Equal([sum, difference, product, quotient], new[] { a + b, a - b, a * b, a / b }.Select(value => value.ToString()));
    }

    /// <summary>
    /// Zero to the power of zero is 1. An odd whole power keeps the minus sign, even at 1001, where
    /// the result is about -2.14E301. The long results are given to eight digits, which is close
    /// enough for equality.
    /// </summary>
    [Theory]
    [InlineData("2", 10, "1024")]
    [InlineData("9", 0.5, "3")]
    [InlineData("-2", 3, "-8")]
    [InlineData("0", 0, "1")]
    [InlineData("0", 2, "0")]
    [InlineData("1E300", 3, "1E+900")]
    [InlineData("1E300", 0.01, "1000")]
    [InlineData("2", -1, "0.5")]
    [InlineData("0.5", -9, "512")]
    [InlineData("0.9", -7, "2.0907516")]
    [InlineData("2", -20, "9.5367432E-7")]
    [InlineData("-2", 1001, "-2.1430172E301")]
    [InlineData("-9", -7, "-2.0907516E-7")]
    public void Values_are_raised_to_powers(string value, double power, string expected) =>
        Assert.Equal(BigDouble.Parse(expected), BigDouble.Pow(BigDouble.Parse(value), power));

    [Fact]
    public void A_power_may_exceed_the_range_of_a_double()
    {
        var grown = BigDouble.Pow(1.15, 10_000);
        // The exponent is about 607, while a double ends near 308. The logarithms are compared
        // because they fit a double, here to nine decimals.
        Assert.Equal(10_000 * Math.Log10(1.15), BigDouble.Log10(grown), 9);
    }

    /// <summary>
    /// Halves go to the even number: 2.5 becomes 2 and 3.5 becomes 4. In the last case, above ten
    /// thousand, the three methods return the value with its fraction.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2, 3, 2)]
    [InlineData(3.5, 4, 4, 3)]
    [InlineData(-0.3, 0, 0, -1)]
    [InlineData(1234.5, 1234, 1235, 1234)]
    [InlineData(12345.67, 12345.67, 12345.67, 12345.67)]
    public void Values_below_ten_thousand_are_rounded(double value, double rounded, double ceiling, double floor) =>
        Assert.Equal([rounded, ceiling, floor], new[] { BigDouble.Round(value), BigDouble.Ceiling(value), BigDouble.Floor(value) });

    [Fact]
    public void What_is_no_finite_number_is_logged_and_becomes_zero()
    {
        var logged = new List<string>();
        void Note(LogEntry entry) => logged.Add(entry.Message);
        // The log is shared by the process, so the handler is attached just for these
        // calculations.
        Log.Written += Note;
        BigDouble[] results =
        [
            (BigDouble)1 / 0, (BigDouble)0 / 0, BigDouble.Pow(-2, 0.5), BigDouble.Pow(0, -1),
            double.NaN, double.NegativeInfinity, BigDouble.Log10(0), BigDouble.Pow(2, double.PositiveInfinity),
        ];
        Log.Written -= Note;

        Assert.All(results, result => Assert.Equal("0", result.ToString()));
        // One entry for each result: no calculation may stay silent or report twice.
        Assert.Equal(results.Length, logged.Count);
        Assert.Equal("Trying to create BigDouble from Infinity", logged[0]);
    }

    [Fact]
    public void A_float_is_refused_when_the_value_is_too_large_for_it()
    {
        Assert.Equal(1500f, ((BigDouble)1500).ToFloatOrThrow());
        // The largest float is about 3.4E38.
        Assert.Throws<OverflowException>(() => BigDouble.Parse("1E39").ToFloatOrThrow());
    }
}
