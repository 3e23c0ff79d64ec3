/*
 * Checks what the painter makes of a canvas. Each test lets the canvas lay itself out with Frame
 * or Wait and then paints it. The results are read from the vertices, whose bounds Drawn returns,
 * or from the mark that a painted Card leaves on itself.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;

namespace Engine.Tests.Elements;

public sealed class DrawingTests
{
    // Baked boxes have a clear edge of two pixels.
    const float ClearEdges = 4;

    readonly PlayedCanvas canvas = new();
    readonly CanvasPainter painter = new();

    [Fact]
    public void Of_a_long_list_only_the_part_in_the_window_is_drawn()
    {
        var scroll = canvas.Root.Add(new Scroll { Width = 400, Height = 400 });
        var grid = scroll.Add(new Grid { Columns = 4, Height = Extent.Content });
        var cards = Enumerable.Range(0, 200).Select(_ => grid.Add(new Card { Height = 100 })).ToArray();
        scroll.Offset = 2000;
        canvas.Frame();

        painter.Paint(canvas.Root);

        // One line more at both ends, because badges and glow stand out.
        Assert.Equal(Enumerable.Range(76, 24), Enumerable.Range(0, 200).Where(i => cards[i].IsDrawn));
    }

    [Fact]
    public void A_backdrop_covers_a_wide_window_while_its_page_grows_and_slides()
    {
        canvas.Window = new Vector2(1600, 960);
        var page = canvas.Root.Column.Add(new Element { Scale = new Vector2(0.85f), Shift = new Vector2(300, 0) });
        page.Add(new Backdrop { Box = new BoxStyle() });
        canvas.Frame();

        // Vertices count in window pixels, so the bounds equal the window, although the page
        // itself is smaller and pushed aside.
        Assert.Equal(new Rect(0, 0, 1600, 960), Drawn());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.01f, 20)] // a round end
    [InlineData(0.5f, 100)]
    [InlineData(3, 200)]
    public void A_bar_is_as_full_as_its_value(float value, float width)
    {
        // Inside the inset the bar is 200 by 20. A value of 0.01 would be 2 wide, but two round
        // ends need 20; 0.5 gives 100, and 3 stops at 200.
        canvas.Root.Add(new Bar { Width = 210, Height = 30, Inset = 5, Value = value, Fill = new BoxStyle() });
        canvas.Frame();

        // An empty bar draws nothing. The bounds then have a width of minus infinity, which
        // becomes 0 here.
        Assert.Equal(width, MathF.Max(0, Drawn().Width - ClearEdges));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 20)]
    public void Particles_fly_whenever_they_are_shown_and_cost_no_memory(bool loops, int left)
    {
        var scraps = canvas.Root.Add(new Particles { Loops = loops, Life = 0.6f, Angle = 0, IsShown = false });
        // Longer than a life of 0.6 s: the scraps must start when they are shown, not when they
        // are added.
        canvas.Wait(2);
        scraps.IsShown = true;
        Assert.Equal(20, Count());

        canvas.Wait(0.1f);
        // Count has painted once already, so what the painter sets up at first is not measured.
        // The counter is that of this thread alone, so tests on other threads do not disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        painter.Paint(canvas.Root);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // By now 1.1 s have passed since the showing: a single run is over, a loop still has all
        // 20.
        canvas.Wait(1);
        Assert.Equal(left, Count());

        // Two triangles a scrap.
        int Count()
        {
            painter.Paint(canvas.Root);
            return painter.Vertices.Length / 8;
        }
    }

    Rect Drawn()
    {
        painter.Paint(canvas.Root);
        var (low, high) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (ref readonly var vertex in painter.Vertices)
            (low, high) = (Vector2.Min(low, vertex.Position), Vector2.Max(high, vertex.Position));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    sealed class Card : Element
    {
        /// <summary>
        /// Stays true once set, so a test can paint only once before it looks.
        /// </summary>
        public bool IsDrawn { get; private set; }

        protected override void Paint(CanvasPainter painter) => IsDrawn = true;
    }
}
