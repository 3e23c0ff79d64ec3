using System.Globalization;
using System.Numerics;
using MessagePack;

namespace Velmora.Numerics;

/// <summary>A number with 32 binary places that computes alike on every machine. What grows too large stays at the largest value.</summary>
[MessagePackFormatter(typeof(FixedDoubleFormatter))]
public readonly record struct FixedDouble : IComparable<FixedDouble>
{
    const int Places = 32;
    const long FractionBits = (1L << Places) - 1;

    static readonly FixedDouble Ln2 = new(0xB17217F7);

    FixedDouble(long rawValue) => RawValue = rawValue;

    /// <summary>Just below 2^31.</summary>
    public static FixedDouble MaxValue { get; } = new(long.MaxValue);

    /// <summary>-2^31.</summary>
    public static FixedDouble MinValue { get; } = new(long.MinValue);

    /// <summary>1.</summary>
    public static FixedDouble One { get; } = new(1L << Places);

    /// <summary>0.</summary>
    public static FixedDouble Zero => default;

    /// <summary>The value times 2^32, as it is saved.</summary>
    public long RawValue { get; }

    /// <summary>The number of a raw value.</summary>
    public static FixedDouble FromRaw(long rawValue) => new(rawValue);

    /// <summary>The size without the sign.</summary>
    public static FixedDouble Abs(FixedDouble value) => value.RawValue < 0 ? -value : value;

    /// <summary>-1, 0 or 1.</summary>
    public static int Sign(FixedDouble value) => Math.Sign(value.RawValue);

    /// <summary>The next whole number down.</summary>
    public static FixedDouble Floor(FixedDouble value) => new(value.RawValue & ~FractionBits);

    /// <summary>The next whole number up.</summary>
    public static FixedDouble Ceiling(FixedDouble value) => (value.RawValue & FractionBits) == 0 ? value : Floor(value) + One;

    /// <summary>The nearest whole number, the even one at a half.</summary>
    public static FixedDouble Round(FixedDouble value)
    {
        const long half = 1L << (Places - 1);
        var fraction = value.RawValue & FractionBits;
        var isOdd = (value.RawValue & One.RawValue) != 0;
        return fraction > half || (fraction == half && isOdd) ? Floor(value) + One : Floor(value);
    }

    /// <summary>2 raised to a power.</summary>
    public static FixedDouble Pow2(FixedDouble power)
    {
        if (power.RawValue < 0)
            return One / Pow2(-power);
        var whole = (int)(power.RawValue >> Places);
        if (whole >= 31)
            return MaxValue;

        var fraction = new FixedDouble(power.RawValue & FractionBits);
        var (sum, term) = (One, One);
        for (var i = 1; term != Zero; i++)
        {
            term = fraction * term * Ln2 / i;
            sum += term;
        }
        return new FixedDouble(sum.RawValue << whole);
    }

    /// <summary>The logarithm to the base of two.</summary>
    public static FixedDouble Log2(FixedDouble x)
    {
        if (x.RawValue <= 0)
            throw new ArgumentOutOfRangeException(nameof(x), "Non-positive value passed to Ln");

        var whole = Places - 1 - BitOperations.LeadingZeroCount((ulong)x.RawValue);
        var rest = new FixedDouble(whole < 0 ? x.RawValue << -whole : x.RawValue >> whole);
        var logarithm = (long)whole << Places;
        // The rest lies between 1 and 2; each squaring yields the next binary place.
        for (var place = 1L << (Places - 1); place != 0; place >>= 1)
        {
            rest *= rest;
            if (rest.RawValue < 2 * One.RawValue)
                continue;
            rest = new FixedDouble(rest.RawValue >> 1);
            logarithm += place;
        }
        return new FixedDouble(logarithm);
    }

    /// <summary>The natural logarithm.</summary>
    public static FixedDouble Ln(FixedDouble x) => Log2(x) * Ln2;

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
        var square = (UInt128)x.RawValue << Places;
        var root = UInt128.Zero;
        for (var bit = UInt128.One << 47; bit != 0; bit >>= 1)
            if ((root | bit) * (root | bit) <= square)
                root |= bit;
        return new FixedDouble((long)(square - root * root > root ? root + 1 : root));
    }

    /// <inheritdoc/>
    public int CompareTo(FixedDouble other) => RawValue.CompareTo(other.RawValue);

    /// <inheritdoc/>
    public override string ToString() => ((decimal)this).ToString("0.##########", CultureInfo.InvariantCulture);

    /// <summary>A whole number.</summary>
    public static implicit operator FixedDouble(int value) => new((long)value << Places);

    /// <summary>The nearest number towards zero.</summary>
    public static explicit operator FixedDouble(double value) => new((long)(value * One.RawValue));

    /// <summary>The nearest number towards zero; an error when it is out of range.</summary>
    public static explicit operator FixedDouble(decimal value) => new((long)(value * One.RawValue));

    /// <summary>The whole number below.</summary>
    public static explicit operator long(FixedDouble value) => value.RawValue >> Places;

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
        Limit(((Int128)left.RawValue * right.RawValue) >> Places);

    /// <summary>The quotient, rounded to the nearest.</summary>
    public static FixedDouble operator /(FixedDouble left, FixedDouble right)
    {
        var doubled = (Int128.Abs(left.RawValue) << (Places + 1)) / Int128.Abs(right.RawValue);
        var size = (doubled + 1) >> 1;
        return Limit(left.RawValue < 0 == right.RawValue < 0 ? size : -size);
    }

    /// <summary>What division leaves, with the sign of the left value. Nothing is divided by zero.</summary>
    public static FixedDouble operator %(FixedDouble left, FixedDouble right) =>
        right == Zero ? left : new FixedDouble((long)((Int128)left.RawValue % right.RawValue));

    /// <summary>Whether the left value is smaller.</summary>
    public static bool operator <(FixedDouble left, FixedDouble right) => left.RawValue < right.RawValue;

    /// <summary>Whether the left value is larger.</summary>
    public static bool operator >(FixedDouble left, FixedDouble right) => left.RawValue > right.RawValue;

    /// <summary>Whether the left value is smaller or equal.</summary>
    public static bool operator <=(FixedDouble left, FixedDouble right) => left.RawValue <= right.RawValue;

    /// <summary>Whether the left value is larger or equal.</summary>
    public static bool operator >=(FixedDouble left, FixedDouble right) => left.RawValue >= right.RawValue;

    static FixedDouble Limit(Int128 rawValue) => new((long)Int128.Clamp(rawValue, long.MinValue, long.MaxValue));
}
