using System.Globalization;
using MessagePack;

namespace Velmora.Numerics;

/// <summary>The number of economy and combat: a mantissa and a power of ten, so it grows far beyond the range of a double. It is always a finite number.</summary>
/// <remarks>Comparisons overlook a difference of a millionth, so values that count as equal may hash differently.</remarks>
[MessagePackFormatter(typeof(BigDoubleFormatter))]
public readonly struct BigDouble : IEquatable<BigDouble>, IComparable<BigDouble>
{
    const double Epsilon = 1e-6f;

    // A summand this many orders smaller no longer touches the last digit of the other one.
    const int LostOrders = 18;

    static readonly double[] PowersOfTen = Enumerable.Range(0, 309).Select(power => Math.Pow(10, power)).ToArray();

    readonly double mantissa;

    // Zero has the smallest exponent there is, so exponents alone order it against all other values.
    // Exponents are kept as the distance from that one: the default value of the type is Zero.
    readonly ulong exponentAboveZero;

    BigDouble(double mantissa, long exponent)
    {
        this.mantissa = mantissa;
        exponentAboveZero = unchecked((ulong)(exponent - long.MinValue));
    }

    /// <summary>Nothing; also the default value of the type.</summary>
    public static BigDouble Zero => default;

    /// <summary>The leading digits: from 1 to below 10, or the same below zero.</summary>
    public double Mantissa => mantissa;

    /// <summary>The power of ten by which the mantissa is multiplied.</summary>
    public long Exponent => unchecked((long)exponentAboveZero + long.MinValue);

    /// <summary>A mantissa of any size times a power of ten. What is no finite number is logged and becomes zero, so that it never reaches a saved game.</summary>
    public static BigDouble Create(double mantissa, long exponent)
    {
        var size = Math.Abs(mantissa);
        if (size is >= 1 and <= 10 - Epsilon)
            return new BigDouble(mantissa, exponent);
        if (size <= Epsilon)
            return Zero;
        if (!double.IsFinite(mantissa))
        {
            Engine.Hosting.Log.Error($"Trying to create BigDouble from {(double.IsNaN(mantissa) ? "NaN" : "Infinity")}");
            return Zero;
        }
        var orders = (long)Math.Floor(Math.Log10(size));
        mantissa = Scale(mantissa, -orders);
        // What would be shown as ten belongs to the next power.
        if (Math.Abs(mantissa) > 10 - Epsilon)
        {
            mantissa /= 10;
            orders++;
        }
        return new BigDouble(mantissa, exponent + orders);
    }

    /// <summary>Reads what <see cref="ToString"/> writes and what people write in tables: "1.5", "1,5", "2.5E400".</summary>
    public static BigDouble Parse(string text)
    {
        text = text.Replace(',', '.');
        var exponentMark = text.IndexOf('E');
        if (exponentMark <= 0)
            return Create(double.Parse(text, NumberStyles.Any, CultureInfo.InvariantCulture), 0);
        return Create(
            double.Parse(text.AsSpan(0, exponentMark), NumberStyles.Any, CultureInfo.InvariantCulture),
            long.Parse(text.AsSpan(exponentMark + 1), NumberStyles.Any, CultureInfo.InvariantCulture));
    }

    /// <summary>The value as a double: infinite or zero when it is out of range.</summary>
    public double ToDoubleUnsafe() => Scale(mantissa, Exponent);

    /// <summary>The value as a float: infinite or zero when it is out of range.</summary>
    public float ToFloatUnsafe() => (float)ToDoubleUnsafe();

    /// <summary>The value as a float; an error when it is too large for one.</summary>
    public float ToFloatOrThrow()
    {
        var value = ToFloatUnsafe();
        return float.IsInfinity(value) ? throw new OverflowException("Failed to covert BigDouble to float") : value;
    }

    /// <summary>The nearest whole number, the even one at a half. The value must fit an int.</summary>
    public int RoundToIntUnsafe() => (int)MathF.Round(ToFloatUnsafe());

    /// <summary>The exact text, for files and logs. Players see <see cref="BigString"/>.</summary>
    public override string ToString()
    {
        if (this == Zero)
            return "0";
        if (Exponent is >= -29 and <= 29)
            return ToDoubleUnsafe().ToString("G15", CultureInfo.InvariantCulture);
        return string.Create(CultureInfo.InvariantCulture, $"{mantissa:G15}E{Exponent:+0;-0}");
    }

    /// <summary>The size without the sign.</summary>
    public static BigDouble Abs(BigDouble value) => value < Zero ? -value : value;

    /// <summary>The larger of two values.</summary>
    public static BigDouble Max(BigDouble left, BigDouble right) => right > left ? right : left;

    /// <summary>The smaller of two values.</summary>
    public static BigDouble Min(BigDouble left, BigDouble right) => right < left ? right : left;

    /// <summary>The nearest whole number, the even one at a half. From 10 000 up values stay as they are.</summary>
    public static BigDouble Round(BigDouble value) => IsTooLargeToRound(value) ? value : MathF.Round(value.ToFloatUnsafe());

    /// <summary>The next whole number up. From 10 000 up values stay as they are.</summary>
    public static BigDouble Ceiling(BigDouble value) => IsTooLargeToRound(value) ? value : MathF.Ceiling(value.ToFloatUnsafe());

    /// <summary>The next whole number down. From 10 000 up values stay as they are.</summary>
    public static BigDouble Floor(BigDouble value) => IsTooLargeToRound(value) ? value : MathF.Floor(value.ToFloatUnsafe());

    /// <summary>The value raised to a power.</summary>
    public static BigDouble Pow(BigDouble value, double power)
    {
        var exponent = value.Exponent * power;
        var fraction = exponent % 1;
        var mantissa = Math.Pow(value.mantissa, power) * Math.Pow(10, fraction);
        if (value == Zero || double.IsNaN(mantissa) || Math.Abs(mantissa) is > Epsilon and <= double.MaxValue)
            return Create(mantissa, (long)(exponent - fraction));

        // The mantissa's power alone is too large for a double, or so small that it would count as zero.
        var orders = Log10(Abs(value)) * power;
        var whole = Math.Floor(orders);
        return Create(Math.CopySign(Math.Pow(10, orders - whole), mantissa), (long)whole);
    }

    /// <summary>The logarithm to the base of ten.</summary>
    public static double Log10(BigDouble value) => Math.Log10(value.mantissa) + value.Exponent;

    /// <summary>The logarithm to any base.</summary>
    public static double Log(BigDouble value, BigDouble @base) => Log10(value) / Log10(@base);

    /// <inheritdoc/>
    public int CompareTo(BigDouble other)
    {
        if (exponentAboveZero > other.exponentAboveZero)
            return Math.Sign(mantissa);
        if (exponentAboveZero < other.exponentAboveZero)
            return -Math.Sign(other.mantissa);
        var difference = mantissa - other.mantissa;
        return Math.Abs(difference) < Epsilon ? 0 : Math.Sign(difference);
    }

    /// <inheritdoc/>
    public bool Equals(BigDouble other) => CompareTo(other) == 0;

    /// <inheritdoc/>
    public override bool Equals(object? other) => other is BigDouble value && Equals(value);

    /// <inheritdoc/>
    public override int GetHashCode() => HashCode.Combine(mantissa, exponentAboveZero);

    /// <summary>A whole number.</summary>
    public static implicit operator BigDouble(long value) => Create(value, 0);

    /// <summary>A fraction.</summary>
    public static implicit operator BigDouble(double value) => Create(value, 0);

    /// <summary>The opposite.</summary>
    public static BigDouble operator -(BigDouble value) => Create(-value.mantissa, value.Exponent);

    /// <summary>The sum.</summary>
    public static BigDouble operator +(BigDouble left, BigDouble right)
    {
        var (large, small) = right.exponentAboveZero > left.exponentAboveZero ? (right, left) : (left, right);
        var orders = large.exponentAboveZero - small.exponentAboveZero;
        if (orders >= LostOrders)
            return large;
        return Create(large.mantissa + small.mantissa / PowersOfTen[orders], large.Exponent);
    }

    /// <summary>The difference.</summary>
    public static BigDouble operator -(BigDouble left, BigDouble right) => left + -right;

    /// <summary>The product.</summary>
    public static BigDouble operator *(BigDouble left, BigDouble right) =>
        Create(left.mantissa * right.mantissa, left.Exponent + right.Exponent);

    /// <summary>The quotient. Dividing by zero is logged and gives zero.</summary>
    public static BigDouble operator /(BigDouble left, BigDouble right) =>
        Create(left.mantissa / right.mantissa, left.Exponent - right.Exponent);

    /// <summary>Whether the values are equal but for a millionth.</summary>
    public static bool operator ==(BigDouble left, BigDouble right) => left.Equals(right);

    /// <summary>Whether the values differ by more than a millionth.</summary>
    public static bool operator !=(BigDouble left, BigDouble right) => !left.Equals(right);

    /// <summary>Whether the left value is larger.</summary>
    public static bool operator >(BigDouble left, BigDouble right) => left.CompareTo(right) > 0;

    /// <summary>Whether the left value is smaller.</summary>
    public static bool operator <(BigDouble left, BigDouble right) => left.CompareTo(right) < 0;

    /// <summary>Whether the left value is larger or equal.</summary>
    public static bool operator >=(BigDouble left, BigDouble right) => left.CompareTo(right) >= 0;

    /// <summary>Whether the left value is smaller or equal.</summary>
    public static bool operator <=(BigDouble left, BigDouble right) => left.CompareTo(right) <= 0;

    // Fractions of ten are never exact, so smaller values are divided: a balance keeps its last digit over any number of saves.
    static double Scale(double mantissa, long orders) =>
        orders < 0 ? mantissa / PowerOfTen((ulong)-orders) : mantissa * PowerOfTen((ulong)orders);

    static double PowerOfTen(ulong power) => power < (ulong)PowersOfTen.Length ? PowersOfTen[power] : double.PositiveInfinity;

    // Smaller values are rounded in single precision, which hides what computing left in the last digits.
    static bool IsTooLargeToRound(BigDouble value) => value.Exponent > 3;
}
