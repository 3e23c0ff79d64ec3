using Engine.Canvas;

namespace Velmora.SafeArea;

/// <summary>Nothing in this game uses it. Keeps its element out of what covers a part of the screen. Grounds of pages can do the opposite and reach under it.</summary>
public sealed class SafeAreaFilter : RectFilterExtender
{
    /// <summary>Whether the upper edge counts.</summary>
    public bool Top { get; set; } = true;

    /// <summary>Whether the lower edge counts.</summary>
    public bool Bottom { get; set; } = true;

    /// <summary>Whether the left edge counts.</summary>
    public bool Left { get; set; } = true;

    /// <summary>Whether the right edge counts.</summary>
    public bool Right { get; set; } = true;

    /// <summary>Whether the element reaches out by the room instead of keeping it free.</summary>
    public bool Inverse { get; set; }

    /// <inheritdoc/>
    public override bool LockX => Left || Right;

    /// <inheritdoc/>
    public override bool LockY => Top || Bottom;

    /// <inheritdoc/>
    public override Edges ApplyOffset(RectFilter filter, Edges offset)
    {
        var screen = filter.Element.Canvas!.ScreenSize;
        var safe = ScreenSafeArea.GetSafeArea(screen);
        var banner = ScreenSafeArea.BannerPlacement == BannerPlacementType.None ? 0 : BannerHeight(filter, screen.Y);
        var top = screen.Y - safe.Top + (ScreenSafeArea.BannerPlacement == BannerPlacementType.Top ? banner : 0);
        var bottom = safe.Bottom + (ScreenSafeArea.BannerPlacement == BannerPlacementType.Bottom ? banner : 0);
        var unitsPerPixel = (Inverse ? -1 : 1) / filter.Scale;
        return new Edges(
            offset.Left + (Left ? safe.Left * unitsPerPixel : 0),
            offset.Top + (Top ? top * unitsPerPixel : 0),
            offset.Right + (Right ? (screen.X - safe.Right) * unitsPerPixel : 0),
            offset.Bottom + (Bottom ? bottom * unitsPerPixel : 0));
    }

    // In pixels. Where nobody knows how fine the screen is, a share of its height has to do.
    static float BannerHeight(RectFilter filter, float screenHeight)
    {
        if (ScreenSafeArea.DotsPerInch is not (>= 20 and <= 1000))
            return filter.ScaleByHeight * 120;
        var density = ScreenSafeArea.DotsPerInch / 160;
        var isTall = screenHeight / density >= 720 && !ScreenSafeArea.DeviceModel.Contains("iPhone", StringComparison.Ordinal);
        return density * (isTall ? 95 : 55);
    }
}
