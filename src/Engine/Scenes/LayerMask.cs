namespace Engine.Scenes;

/// <summary>A set of layers.</summary>
public readonly record struct LayerMask(uint Bits)
{
    /// <summary>Every layer.</summary>
    public static LayerMask All => new(uint.MaxValue);

    /// <summary>Whether a layer belongs to the set.</summary>
    public bool Contains(Layer layer) => (Bits & layer.Mask.Bits) != 0;

    /// <summary>The layers of both sets.</summary>
    public static LayerMask operator |(LayerMask left, LayerMask right) => new(left.Bits | right.Bits);

    /// <summary>A set of one layer.</summary>
    public static implicit operator LayerMask(Layer layer) => layer.Mask;
}
