/*
 * Checks how a SafeAreaFilter moves the edges of a page for cut-outs and banners. Each test
 * changes the filter or the static ScreenSafeArea, then compares the frame that Place returns
 * after an update and a new layout. The static settings outlive a test, so Dispose puts back the
 * area, the banner and the density.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Velmora.SafeArea;

namespace Velmora.Foundation.Tests.Screens;

public sealed class SafeAreaTests : IDisposable
{
    // A tall phone with a cut-out at both ends. One pixel is one unit.
    static readonly Vector2 Phone = new(1080, 2340);

    readonly CanvasRoot canvas = new(new Clock(new SteppedTime()));
    readonly SafeAreaFilter filter = new();
    readonly Element page;

    public SafeAreaTests()
    {
        ScreenSafeArea.GetSafeArea = _ => new Rect(0, 66, 1080, 2208);
        canvas.Layout(Phone);
        page = canvas.Add(new Element());
        page.Add(new RectFilter());
        page.Add(filter);
    }

    public void Dispose()
    {
        ScreenSafeArea.GetSafeArea = ScreenSafeArea.FullArea;
        (ScreenSafeArea.BannerPlacement, ScreenSafeArea.DotsPerInch) = (BannerPlacementType.None, 0);
    }

    [Fact]
    public void A_page_keeps_out_of_cut_outs_and_its_ground_reaches_under_them()
    {
        Assert.Equal(new Rect(0, 66, 1080, 2208), Place());
        filter.Inverse = true;
        // The inverse grows by 66 at both ends: it starts at -66 and is 2340 + 2 * 66 = 2472 high.
        Assert.Equal(new Rect(0, -66, 1080, 2472), Place());
        filter.Bottom = false;
        // Without the bottom edge only the top grows, to 2340 + 66 = 2406.
        Assert.Equal(new Rect(0, 0, 1080, 2406), Place());
    }

    [Theory]
    [InlineData(BannerPlacementType.Top, 420, 66, 2208 - 249.375f)]
    [InlineData(BannerPlacementType.Bottom, 420, 66 + 249.375f, 2208 - 249.375f)]
    [InlineData(BannerPlacementType.Bottom, 0, 66 + 146.25f, 2208 - 146.25f)]
    public void A_banner_takes_some_more(BannerPlacementType placement, float dotsPerInch, float bottom, float height)
    {
        (ScreenSafeArea.BannerPlacement, ScreenSafeArea.DotsPerInch) = (placement, dotsPerInch);
        // A bottom banner lifts the lower edge by what it takes from the height, so the top stays
        // at 66 + 2208 = 2274. A top banner leaves the lower edge at 66. A density of 0 still
        // gives a banner of 146.25.
        Assert.Equal(new Rect(0, bottom, 1080, height), Place());
    }

    Rect Place()
    {
        canvas.Update();
        canvas.Layout(Phone);
        return page.Frame;
    }
}
