using System.Globalization;
using MessagePack;

namespace Velmora.Numerics;

/// <summary>A saved counter or level. It computes as the int it holds, but dividing by zero gives zero.</summary>
[MessagePackFormatter(typeof(ProtectedIntFormatter))]
public readonly record struct ProtectedInt(int Value)
{
    /// <inheritdoc/>
    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);

    /// <summary>Holds an int.</summary>
    public static implicit operator ProtectedInt(int value) => new(value);

    /// <summary>The int held.</summary>
    public static implicit operator int(ProtectedInt value) => value.Value;

    /// <summary>The quotient without its fraction.</summary>
    public static ProtectedInt operator /(ProtectedInt left, ProtectedInt right) => right.Value switch
    {
        0 => 0,
        -1 => -left.Value, // the smallest int has no opposite: it stays as it is instead of failing
        _ => left.Value / right.Value,
    };
}
