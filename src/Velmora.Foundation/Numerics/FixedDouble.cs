using System.Globalization;
using System.Numerics;
using MessagePack;

namespace Velmora.Numerics;

/// <summary>A number with 32 binary places that computes alike on every machine. What grows too large stays at the largest value.</summary>
[MessagePackFormatter(typeof(FixedDoubleFormatter))]
public readonly record struct FixedDouble : IComparable<FixedDouble>
{
    /// <summary>The bits of a raw value.</summary>
    public const int NUM_BITS = 64;

    /// <summary>The bits of a raw value that stand behind the point.</summary>
    public const int FRACTIONAL_PLACES = 32;

    /// <summary>The entries of a table of angles from 0 to a quarter turn.</summary>
    public const int LUT_SIZE = 205887;

    const long FractionBits = (1L << FRACTIONAL_PLACES) - 1;

    /// <summary>A whole number.</summary>
    public FixedDouble(int value) => RawValue = (long)value << FRACTIONAL_PLACES;

    /// <summary>Just below 2^31.</summary>
    public static FixedDouble MaxValue { get; } = FromRaw(long.MaxValue);

    /// <summary>-2^31.</summary>
    public static FixedDouble MinValue { get; } = FromRaw(long.MinValue);

    /// <summary>1.</summary>
    public static FixedDouble One { get; } = FromRaw(1L << FRACTIONAL_PLACES);

    /// <summary>0.</summary>
    public static FixedDouble Zero => default;

    /// <summary>The step from one value to the next.</summary>
    public static decimal Precision { get; } = (decimal)FromRaw(1);

    /// <summary>Half the circumference of a circle with the radius 1.</summary>
    public static FixedDouble Pi { get; } = FromRaw(0x3243F6A88);

    /// <summary>A quarter turn.</summary>
    public static FixedDouble PiOver2 { get; } = FromRaw(0x1921FB544);

    /// <summary>A whole turn.</summary>
    public static FixedDouble PiTimes2 { get; } = FromRaw(0x6487ED511);

    /// <summary>1 / π.</summary>
    public static FixedDouble PiInv { get; } = (FixedDouble)0.3183098861837906715377675267M;

    /// <summary>2 / π.</summary>
    public static FixedDouble PiOver2Inv { get; } = (FixedDouble)0.6366197723675813430755350535M;

    /// <summary>Times an angle up to a quarter turn: its place in a table of angles.</summary>
    public static FixedDouble LutInterval { get; } = new FixedDouble(LUT_SIZE - 1) / PiOver2;

    /// <summary>The power of two that is too large for a value.</summary>
    public static FixedDouble Log2Max { get; } = new(31);

    /// <summary>The power of two of the smallest step.</summary>
    public static FixedDouble Log2Min { get; } = new(-32);

    /// <summary>The natural logarithm of two.</summary>
    public static FixedDouble Ln2 { get; } = FromRaw(0xB17217F7);

    /// <summary>The value times 2^32, as it is saved.</summary>
    public long RawValue { get; private init; }

    /// <summary>The number of a raw value.</summary>
    public static FixedDouble FromRaw(long rawValue) => new() { RawValue = rawValue };

    /// <summary>The size without the sign.</summary>
    public static FixedDouble Abs(FixedDouble value) => value.RawValue < 0 ? -value : value;

    /// <summary>The sum, which starts again at the other end when it is too large.</summary>
    public static FixedDouble FastAdd(FixedDouble left, FixedDouble right) => FromRaw(unchecked(left.RawValue + right.RawValue));

    /// <summary>The difference, which starts again at the other end when it is too large.</summary>
    public static FixedDouble FastSub(FixedDouble left, FixedDouble right) => FromRaw(unchecked(left.RawValue - right.RawValue));

    /// <summary>The product without its uppermost bits when it is too large.</summary>
    public static FixedDouble FastMul(FixedDouble left, FixedDouble right) =>
        FromRaw(unchecked((long)(((Int128)left.RawValue * right.RawValue) >> FRACTIONAL_PLACES)));

    /// <summary>The same as the operator, which has no limit to keep.</summary>
    public static FixedDouble FastMod(FixedDouble left, FixedDouble right) => left % right;

    /// <summary>The size without the sign; the smallest value keeps its own.</summary>
    public static FixedDouble FastAbs(FixedDouble value) => value.RawValue < 0 ? FromRaw(unchecked(-value.RawValue)) : value;

    /// <summary>-1, 0 or 1.</summary>
    public static int Sign(FixedDouble value) => Math.Sign(value.RawValue);

    /// <summary>The next whole number down.</summary>
    public static FixedDouble Floor(FixedDouble value) => FromRaw(value.RawValue & ~FractionBits);

    /// <summary>The next whole number up.</summary>
    public static FixedDouble Ceiling(FixedDouble value) => (value.RawValue & FractionBits) == 0 ? value : Floor(value) + One;

    /// <summary>The nearest whole number, the even one at a half.</summary>
    public static FixedDouble Round(FixedDouble value)
    {
        const long half = 1L << (FRACTIONAL_PLACES - 1);
        var fraction = value.RawValue & FractionBits;
        var isOdd = (value.RawValue & One.RawValue) != 0;
        return fraction > half || (fraction == half && isOdd) ? Floor(value) + One : Floor(value);
    }

    /// <summary>2 raised to a power.</summary>
    public static FixedDouble Pow2(FixedDouble power)
    {
        if (power.RawValue < 0)
            return One / Pow2(-power);
        if (power >= Log2Max)
            return MaxValue;

        var fraction = FromRaw(power.RawValue & FractionBits);
        var (sum, term) = (One, One);
        for (var i = 1; term != Zero; i++)
        {
            term = FastMul(FastMul(fraction, term), Ln2) / i;
            sum += term;
        }
        return FromRaw(sum.RawValue << (int)(long)power);
    }

    /// <summary>The logarithm to the base of two.</summary>
    public static FixedDouble Log2(FixedDouble x)
    {
        if (x.RawValue <= 0)
            throw new ArgumentOutOfRangeException(nameof(x), "Non-positive value passed to Ln");

        var whole = FRACTIONAL_PLACES - 1 - BitOperations.LeadingZeroCount((ulong)x.RawValue);
        var rest = FromRaw(whole < 0 ? x.RawValue << -whole : x.RawValue >> whole);
        var logarithm = (long)whole << FRACTIONAL_PLACES;
        // The rest lies between 1 and 2; each squaring yields the next binary place.
        for (var place = 1L << (FRACTIONAL_PLACES - 1); place != 0; place >>= 1)
        {
            rest = FastMul(rest, rest);
            if (rest.RawValue < 2 * One.RawValue)
                continue;
            rest = FromRaw(rest.RawValue >> 1);
            logarithm += place;
        }
        return FromRaw(logarithm);
    }

    /// <summary>The natural logarithm.</summary>
    public static FixedDouble Ln(FixedDouble x) => FastMul(Log2(x), Ln2);

    /// <summary>The value raised to a power.</summary>
    public static FixedDouble Pow(FixedDouble value, FixedDouble power)
    {
        if (power == Zero)
            return One;
        if (value == Zero)
            return power.RawValue > 0 ? Zero : throw new DivideByZeroException();
        return Pow2(power * Log2(value));
    }

    /// <summary>The square root.</summary>
    public static FixedDouble Sqrt(FixedDouble x)
    {
        if (x.RawValue < 0)
            throw new ArgumentOutOfRangeException(nameof(x), "Negative value passed to Sqrt");
        var square = (UInt128)x.RawValue << FRACTIONAL_PLACES;
        var root = UInt128.Zero;
        for (var bit = UInt128.One << 47; bit != 0; bit >>= 1)
            if ((root | bit) * (root | bit) <= square)
                root |= bit;
        return FromRaw((long)(square - root * root > root ? root + 1 : root));
    }

    /// <inheritdoc/>
    public int CompareTo(FixedDouble other) => RawValue.CompareTo(other.RawValue);

    /// <inheritdoc/>
    public override string ToString() => ((decimal)this).ToString("0.##########", CultureInfo.InvariantCulture);

    /// <summary>A whole number.</summary>
    public static implicit operator FixedDouble(int value) => new(value);

    /// <summary>A whole number, of which only the lowest 32 bits count.</summary>
    public static explicit operator FixedDouble(long value) => FromRaw(value << FRACTIONAL_PLACES);

    /// <summary>The nearest number towards zero.</summary>
    public static explicit operator FixedDouble(float value) => FromRaw((long)(value * One.RawValue));

    /// <summary>The nearest number towards zero.</summary>
    public static explicit operator FixedDouble(double value) => FromRaw((long)(value * One.RawValue));

    /// <summary>The nearest number towards zero; an error when it is out of range.</summary>
    public static explicit operator FixedDouble(decimal value) => FromRaw((long)(value * One.RawValue));

    /// <summary>The whole number below.</summary>
    public static explicit operator long(FixedDouble value) => value.RawValue >> FRACTIONAL_PLACES;

    /// <summary>The value as a float.</summary>
    public static explicit operator float(FixedDouble value) => value.RawValue / (float)One.RawValue;

    /// <summary>The value as a double.</summary>
    public static explicit operator double(FixedDouble value) => value.RawValue / (double)One.RawValue;

    /// <summary>The exact value.</summary>
    public static explicit operator decimal(FixedDouble value) => value.RawValue / (decimal)One.RawValue;

    /// <summary>The opposite.</summary>
    public static FixedDouble operator -(FixedDouble value) => Limit(-(Int128)value.RawValue);

    /// <summary>The sum.</summary>
    public static FixedDouble operator +(FixedDouble left, FixedDouble right) => Limit((Int128)left.RawValue + right.RawValue);

    /// <summary>The difference.</summary>
    public static FixedDouble operator -(FixedDouble left, FixedDouble right) => Limit((Int128)left.RawValue - right.RawValue);

    /// <summary>The product.</summary>
    public static FixedDouble operator *(FixedDouble left, FixedDouble right) =>
        Limit(((Int128)left.RawValue * right.RawValue) >> FRACTIONAL_PLACES);

    /// <summary>The quotient, rounded to the nearest.</summary>
    public static FixedDouble operator /(FixedDouble left, FixedDouble right)
    {
        var doubled = (Int128.Abs(left.RawValue) << (FRACTIONAL_PLACES + 1)) / Int128.Abs(right.RawValue);
        var size = (doubled + 1) >> 1;
        return Limit(left.RawValue < 0 == right.RawValue < 0 ? size : -size);
    }

    /// <summary>What division leaves, with the sign of the left value. Nothing is divided by zero.</summary>
    public static FixedDouble operator %(FixedDouble left, FixedDouble right) =>
        right == Zero ? left : FromRaw((long)((Int128)left.RawValue % right.RawValue));

    /// <summary>Whether the left value is smaller.</summary>
    public static bool operator <(FixedDouble left, FixedDouble right) => left.RawValue < right.RawValue;

    /// <summary>Whether the left value is larger.</summary>
    public static bool operator >(FixedDouble left, FixedDouble right) => left.RawValue > right.RawValue;

    /// <summary>Whether the left value is smaller or equal.</summary>
    public static bool operator <=(FixedDouble left, FixedDouble right) => left.RawValue <= right.RawValue;

    /// <summary>Whether the left value is larger or equal.</summary>
    public static bool operator >=(FixedDouble left, FixedDouble right) => left.RawValue >= right.RawValue;

    static FixedDouble Limit(Int128 rawValue) => FromRaw((long)Int128.Clamp(rawValue, long.MinValue, long.MaxValue));
}
