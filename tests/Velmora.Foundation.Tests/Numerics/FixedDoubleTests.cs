/*
 * Checks FixedDouble, a fixed-point number with 32 bits after the point in a 64-bit raw value.
 * FromRaw(1) is therefore its smallest step, about 2.3E-10, and the range ends near plus and minus
 * 2147483648. The ordinary operators stop at these limits, the Fast forms wrap around, and
 * conversions follow rules of their own. Results of roots, logarithms and constants are compared
 * with Math to a number of decimals that the step allows.
 */
using MessagePack;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class FixedDoubleTests
{
    [Fact]
    public void What_grows_too_large_stays_at_the_limit()
    {
        Assert.Equal(FixedDouble.MaxValue, FixedDouble.MaxValue + 1);
        Assert.Equal(FixedDouble.MinValue, FixedDouble.MinValue - 1);
        // The lowest value has no positive twin: its opposite lies one step above MaxValue and is
        // cut to it.
        Assert.Equal(FixedDouble.MaxValue, -FixedDouble.MinValue);
        Assert.Equal(FixedDouble.MaxValue, FixedDouble.Abs(FixedDouble.MinValue));
        // The product would be -4.9 billion, beyond the lower limit.
        Assert.Equal(FixedDouble.MinValue, (FixedDouble)70_000 * -70_000);
        // Dividing by the smallest step gives 2^32, twice what fits.
        Assert.Equal(FixedDouble.MaxValue, FixedDouble.One / FixedDouble.FromRaw(1));
        Assert.Equal(FixedDouble.MaxValue, FixedDouble.Ceiling(FixedDouble.MaxValue));
    }

    [Fact]
    public void The_fast_forms_agree_within_the_limits_and_start_again_beyond_them()
    {
        Assert.Equal((5, -1, 6, 1, 3), ((int)(long)FixedDouble.FastAdd(2, 3), (int)(long)FixedDouble.FastSub(2, 3),
            (int)(long)FixedDouble.FastMul(2, 3), (int)(long)FixedDouble.FastMod(7, 3), (int)(long)FixedDouble.FastAbs(-3)));
        // One step beyond the end arrives at the other end.
        Assert.Equal(FixedDouble.MinValue, FixedDouble.FastAdd(FixedDouble.MaxValue, FixedDouble.FromRaw(1)));
        Assert.Equal(FixedDouble.MaxValue, FixedDouble.FastSub(FixedDouble.MinValue, FixedDouble.FromRaw(1)));
        Assert.Equal(FixedDouble.MinValue, FixedDouble.FastAbs(FixedDouble.MinValue));
        // The product is 2^32, whose single bit lies just above the 32 bits for whole numbers, so
        // nothing is left.
        Assert.Equal(0, FixedDouble.FastMul(1 << 16, 1 << 16));
    }

    [Fact]
    public void Its_constants_are_those_of_the_circle()
    {
        var constants = new[] { FixedDouble.PiOver2, FixedDouble.Pi, FixedDouble.PiTimes2, FixedDouble.PiInv, FixedDouble.PiOver2Inv };
        Assert.All(constants.Zip([Math.PI / 2, Math.PI, Math.Tau, 1 / Math.PI, 2 / Math.PI]), pair => Assert.Equal(pair.Second, (double)pair.First, 1e-9));
        // A quarter of the circle must land on the last index of the table, LUT_SIZE - 1.
        Assert.Equal(FixedDouble.LUT_SIZE - 1, (double)(FixedDouble.PiOver2 * FixedDouble.LutInterval), 4);
        Assert.Equal(FixedDouble.Precision, (decimal)FixedDouble.FromRaw(1));
    }

    [Fact]
    public void It_comes_from_other_numbers_and_goes_back()
    {
        // Going to long rounds down, so -1.5 becomes -2 and not -1.
        Assert.Equal(-2, (long)(FixedDouble)(-1.5f));
        Assert.Equal(-1.5f, (float)(FixedDouble)(-1.5));
        // From long the upper bits are dropped without an error: 7 + 2^32 comes out as 7. From
        // decimal a value outside the range throws, as the next check shows.
        Assert.Equal(new FixedDouble(7), (FixedDouble)(7L + (1L << 32)));
        Assert.Throws<OverflowException>(() => (FixedDouble)3e9M);
    }

    /// <summary>
    /// -2.5 goes to -2 and -3.5 to -4, the even neighbours, while ceiling and floor keep their
    /// direction below zero.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2, 3, 2)]
    [InlineData(3.5, 4, 4, 3)]
    [InlineData(-2.5, -2, -2, -3)]
    [InlineData(-3.5, -4, -3, -4)]
    [InlineData(1, 1, 1, 1)]
    public void Halves_are_rounded_to_the_even_number(double value, int rounded, int ceiling, int floor)
    {
        var number = (FixedDouble)value;
        Assert.Equal([rounded, ceiling, floor], new[] { FixedDouble.Round(number), FixedDouble.Ceiling(number), FixedDouble.Floor(number) });
    }

    [Fact]
    public void It_divides_to_the_nearest_and_leaves_the_rest()
    {
        // Two thirds of 2^32 is 2863311530.67. The nearest raw value ends in AB; cutting the
        // fraction would give AA.
        Assert.Equal(0xAAAAAAAB, ((FixedDouble)2 / 3).RawValue);
        Assert.Equal(-1.75, (double)((FixedDouble)7 / -4));
        // The remainder takes the sign of the left number. With 0 on the right it is the left
        // number itself, while division by 0 throws.
        Assert.Equal(-1, (FixedDouble)(-7) % 3);
        Assert.Equal(7, (FixedDouble)7 % 0);
        Assert.Throws<DivideByZeroException>(() => FixedDouble.One / 0);
    }

    [Theory]
    [InlineData(8, 3)]
    [InlineData(1, 0)]
    [InlineData(0.25, -2)]
    [InlineData(1000, 9.965784284)]
    public void Logarithms_and_powers_of_two_undo_each_other(double value, double logarithm)
    {
        Assert.Equal(logarithm, (double)FixedDouble.Log2((FixedDouble)value), 8);
        // Fewer decimals than above, because Pow2 enlarges errors. The logarithm of 1000 is given
        // about 6.6E-10 too small, which grows by 1000 * ln 2, about 693, to some 4.6E-7.
        Assert.Equal(value, (double)FixedDouble.Pow2((FixedDouble)logarithm), 5);
    }

    [Fact]
    public void Roots_and_powers_agree()
    {
        Assert.Equal(3, FixedDouble.Sqrt(9));
        Assert.Equal(Math.Sqrt(2), (double)FixedDouble.Sqrt(2), 9);
        Assert.Equal(Math.Sqrt(2), (double)FixedDouble.Pow(2, (FixedDouble)0.5), 8);
        Assert.Equal(Math.Log(10), (double)FixedDouble.Ln(10), 8);
        // Input without a real result throws instead of stopping at a limit.
        Assert.Throws<ArgumentOutOfRangeException>(() => FixedDouble.Sqrt(-1));
        Assert.Throws<ArgumentOutOfRangeException>(() => FixedDouble.Ln(0));
    }

    [Fact]
    public void It_is_saved_exactly_and_shown_with_ten_decimals()
    {
        var third = FixedDouble.One / 3;
        Assert.Equal(third, MessagePackSerializer.Deserialize<FixedDouble>(MessagePackSerializer.Serialize(third)));
        // The raw value of a third is really 0.33333333325…, so the tenth decimal is a 3 through
        // rounding; cutting would show a 2.
        Assert.Equal("0.3333333333", third.ToString());
    }
}
