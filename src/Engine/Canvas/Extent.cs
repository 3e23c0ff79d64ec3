namespace Engine.Canvas;

/// <summary>How wide or how high an element is: units, a share of its parent, or what its content needs.</summary>
public readonly record struct Extent(float Share, float Units, bool FitsContent = false)
{
    /// <summary>As large as the parent.</summary>
    public static Extent Full => new(1, 0);

    /// <summary>As large as the content.</summary>
    public static Extent Content => new(0, 0, FitsContent: true);

    /// <summary>A number of units.</summary>
    public static implicit operator Extent(float units) => new(0, units);

    // Content is measured elsewhere.
    internal float In(float parent) => MathF.Max(0, Share * parent + Units);
}
