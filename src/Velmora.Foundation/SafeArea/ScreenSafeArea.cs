using System.Numerics;
using Engine.Canvas;

namespace Velmora.SafeArea;

/// <summary>Nothing in this game uses it. What covers a part of the screen: cut-outs, round corners and bars of the device, and advertisements.
/// A window on a desktop has nothing of the kind.</summary>
public static class ScreenSafeArea
{
    /// <summary>Where a banner stands.</summary>
    public static BannerPlacementType BannerPlacement { get; set; }

    /// <summary>Tells what the device leaves free of a screen of a size, all in pixels from the lower left corner.</summary>
    public static Func<Vector2, Rect> GetSafeArea { get; set; } = FullArea;

    /// <summary>How fine the screen is, or 0 when nobody knows.</summary>
    public static float DotsPerInch { get; set; }

    /// <summary>What the maker calls the device.</summary>
    public static string DeviceModel { get; set; } = "";

    /// <summary>The whole screen.</summary>
    public static Rect FullArea(Vector2 screenSize) => new(0, 0, screenSize.X, screenSize.Y);
}
