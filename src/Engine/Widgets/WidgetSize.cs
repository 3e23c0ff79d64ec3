using Engine.Canvas;

namespace Engine.Widgets;

/// <summary>How small and how large something may be shown. The greatest extents may be infinite.</summary>
public readonly record struct WidgetSize(float MinWidth, float MaxWidth, float MinHeight, float MaxHeight)
{
    /// <summary>Takes whatever room there is.</summary>
    public static WidgetSize Free => new(0, float.PositiveInfinity, 0, float.PositiveInfinity);

    /// <summary>Always of the same size.</summary>
    public static WidgetSize Fixed(float width, float height) => new(width, width, height, height);

    /// <summary>The size of an element with such extents, as far as it is known without its parent and its content.</summary>
    public static WidgetSize Of(Extent width, Extent height)
    {
        var (minWidth, maxWidth) = Limits(width);
        var (minHeight, maxHeight) = Limits(height);
        return new WidgetSize(minWidth, maxWidth, minHeight, maxHeight);
    }

    /// <summary>The size of a frame with something below it that is as wide as the frame: heights add up.</summary>
    public WidgetSize Above(WidgetSize other) => new(
        MathF.Max(MinWidth, other.MinWidth), MathF.Min(MaxWidth, other.MaxWidth), MinHeight + other.MinHeight, MaxHeight + other.MaxHeight);

    /// <summary>The allowed size that comes closest to a wanted one.</summary>
    public Vector2 Limit(Vector2 wanted) => new(
        MathF.Max(MinWidth, MathF.Min(MaxWidth, wanted.X)), MathF.Max(MinHeight, MathF.Min(MaxHeight, wanted.Y)));

    static (float Min, float Max) Limits(Extent extent) =>
        extent.FitsContent || extent.Share > 0 ? (0, float.PositiveInfinity) : (extent.Units, extent.Units);
}
