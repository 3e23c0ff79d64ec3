using MessagePack;

namespace Velmora.Numerics;

/// <summary>A saved amount. It computes as the big number it holds.</summary>
[MessagePackFormatter(typeof(ProtectedBigDoubleFormatter))]
public readonly struct ProtectedBigDouble(BigDouble value) : IEquatable<ProtectedBigDouble>
{
    /// <summary>The number held.</summary>
    public BigDouble Value { get; } = value;

    /// <inheritdoc/>
    public bool Equals(ProtectedBigDouble other) => Value == other.Value;

    /// <inheritdoc/>
    public override bool Equals(object? other) => other is ProtectedBigDouble value && Equals(value);

    /// <inheritdoc/>
    public override int GetHashCode() => Value.GetHashCode();

    /// <inheritdoc/>
    public override string ToString() => Value.ToString();

    /// <summary>Holds a big number.</summary>
    public static implicit operator ProtectedBigDouble(BigDouble value) => new(value);

    /// <summary>Holds a fraction.</summary>
    public static implicit operator ProtectedBigDouble(float value) => new(value);

    /// <summary>The number held.</summary>
    public static implicit operator BigDouble(ProtectedBigDouble value) => value.Value;

    /// <summary>The sum.</summary>
    public static BigDouble operator +(ProtectedBigDouble left, BigDouble right) => left.Value + right;

    /// <summary>The difference.</summary>
    public static BigDouble operator -(ProtectedBigDouble left, BigDouble right) => left.Value - right;

    /// <summary>The product.</summary>
    public static BigDouble operator *(ProtectedBigDouble left, BigDouble right) => left.Value * right;

    /// <summary>The quotient.</summary>
    public static BigDouble operator /(ProtectedBigDouble left, BigDouble right) => left.Value / right;

    /// <summary>Whether the values are equal but for a millionth.</summary>
    public static bool operator ==(ProtectedBigDouble left, BigDouble right) => left.Value == right;

    /// <summary>Whether the values differ by more than a millionth.</summary>
    public static bool operator !=(ProtectedBigDouble left, BigDouble right) => left.Value != right;

    /// <summary>Whether the left value is larger.</summary>
    public static bool operator >(ProtectedBigDouble left, BigDouble right) => left.Value > right;

    /// <summary>Whether the left value is smaller.</summary>
    public static bool operator <(ProtectedBigDouble left, BigDouble right) => left.Value < right;

    /// <summary>Whether the left value is larger or equal.</summary>
    public static bool operator >=(ProtectedBigDouble left, BigDouble right) => left.Value >= right;

    /// <summary>Whether the left value is smaller or equal.</summary>
    public static bool operator <=(ProtectedBigDouble left, BigDouble right) => left.Value <= right;
}
