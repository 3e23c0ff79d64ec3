/*
 * Draws elements on a ShownCanvas and judges the painter by the vertices it gives and by the atlas
 * pages kept in memory. The tests add to the canvas, call Draw or Frame, and then read Vertices,
 * which holds the last frame only. Vertices come in fours, one four to a quad: the first is the
 * upper left corner and the third the lower right one. Positions grow upwards while texture
 * coordinates grow downwards.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Tests.Letters;

public sealed class PainterTests
{
    readonly ShownCanvas canvas = new();

    [Theory]
    [InlineData(540, 960)]
    [InlineData(777, 1333)]
    [InlineData(2000, 1000)]
    public void Whatever_rests_stands_on_whole_pixels(float width, float height)
    {
        canvas.Window = new Vector2(width, height);
        // Size and position are fractions on purpose: with whole numbers, the window of the
        // canvas's own size would need no rounding and would prove little.
        canvas.Root.Column.Add(new Element { Box = canvas.Theme.Box("btn-gold"), Width = 301.3f, Height = 97.7f, Position = new Vector2(3.3f, 7.1f) });
        canvas.Write("Ready [i:Gems]", "btn");

        canvas.Draw();

        Assert.True(StandsOnWholePixels());
    }

    [Fact]
    public void Pictures_are_stretched_while_the_window_changes_and_made_anew_when_it_rests()
    {
        canvas.Write("Ready", "btn");
        canvas.Draw();
        // The list itself serves as the mark of a page: clearing the pages drops it and adding a
        // page puts a new one in its place, so comparing references shows whether the atlas was
        // started over.
        var pictures = canvas.Pages.Pictures[0];

        for (var step = 0; step < 10; step++)
        {
            canvas.Window -= new Vector2(7, 11);
            canvas.Draw();
            Assert.Same(pictures, canvas.Pages.Pictures[0]);
        }
        // The window has the size of the frame before for the first time since the loop, and this
        // one frame of rest is enough to make the pictures anew.
        canvas.Draw();

        Assert.NotSame(pictures, canvas.Pages.Pictures[0]);
        Assert.True(StandsOnWholePixels());
    }

    [Fact]
    public void What_stays_enlarged_is_as_sharp_as_everything_else()
    {
        canvas.Root.Add(new Picture(canvas.Theme.Pictures) { Width = 100, Height = 100, Key = "Gems", Scale = new Vector2(3), Enlargement = 3 });

        var gems = Assert.Single(canvas.Draw());

        Assert.True(gems.Width > 200);
        // Times 2048, a distance in texture coordinates becomes pixels of the page. Equal sizes
        // mean one pixel of the picture for one of the window; a picture made for 100 units and
        // then stretched would cover only a third of that.
        Assert.Equal(gems.Size, (canvas.Vertices[2].Texture - canvas.Vertices[0].Texture) * 2048);
    }

    [Fact]
    public void A_text_follows_when_what_it_stands_in_is_enlarged_otherwise()
    {
        var text = canvas.Write("Ready");
        var usual = canvas.Draw();

        text.Enlargement = 2.5f;
        // Lists are compared place by place, so one quad that moved or changed its size is enough
        // to tell the frames apart.
        Assert.NotEqual(usual, canvas.Draw());
        text.Enlargement = 1;

        Assert.Equal(usual, canvas.Draw());
    }

    [Fact]
    public void What_stands_out_of_a_window_is_cut_together_with_its_picture()
    {
        var window = canvas.Root.Add(new Element { Width = 200, Height = 200, Clip = new Edges(10) });
        window.Add(new Element { Box = canvas.Theme.Box("card-Epic"), Width = 190, Height = 190, Position = new Vector2(50, -60) });

        var card = Assert.Single(canvas.Draw());

        // The window of 200 units stands in the middle, around (540, 960). Its clip takes 10 from
        // every side, which leaves 180 x 180 from (450, 870). A card that equals its intersection
        // with that lies wholly inside.
        Assert.Equal(card, card.And(new Rect(450, 870, 180, 180)));
        var (upperLeft, lowerRight) = (canvas.Vertices[0].Texture, canvas.Vertices[2].Texture);
        // Cutting only the position would squeeze the whole picture into the smaller quad. The
        // texture has to lose as many pixels as the quad does.
        Assert.Equal(card.Size, (lowerRight - upperLeft) * 2048);
    }

    [Theory]
    [InlineData(0, 0.25f, 0.25f)]
    [InlineData(0.125f, 0.5f, 0.375f)]
    [InlineData(0.25f, 1, 0.75f)]
    [InlineData(0, 1, 1)]
    [InlineData(0.5f, 0.5f, 0)]
    public void A_slice_of_a_picture_goes_round_with_the_clock(float from, float to, float part)
    {
        var picture = canvas.Root.Add(new Picture(canvas.Theme.Pictures) { Width = 100, Height = 100, Key = "Gems" });
        canvas.Draw();
        // Measured before From and To are set, so that the slice is compared with the picture as
        // it is really drawn, whatever its size. From 0.125 to 0.5, for example, 0.375 of this
        // area must remain.
        var whole = Area();

        (picture.From, picture.To) = (from, to);
        canvas.Draw();

        Assert.Equal(part, Area() / whole, 0.001f);

        float Area()
        {
            // Sums up both triangles of every quad, (0, 1, 2) and (0, 2, 3). A slice may consist
            // of several quads, or of quads with no area at all.
            var area = 0f;
            for (var i = 0; i < canvas.Vertices.Length; i += 4)
                area += Triangle(canvas.Vertices[i], canvas.Vertices[i + 1], canvas.Vertices[i + 2]) + Triangle(canvas.Vertices[i], canvas.Vertices[i + 2], canvas.Vertices[i + 3]);
            return area;
        }

        static float Triangle(CanvasVertex a, CanvasVertex b, CanvasVertex c)
        {
            // Half the cross product of two sides is the area; the absolute value makes the order
            // of the corners irrelevant.
            var (first, second) = (b.Position - a.Position, c.Position - a.Position);
            return MathF.Abs(first.X * second.Y - first.Y * second.X) / 2;
        }
    }

    [Fact]
    public void No_glow_shadow_or_ink_of_the_theme_is_cut_off()
    {
        canvas.Draw();
        foreach (var name in canvas.Theme.BoxNames)
            foreach (var box in new[] { canvas.Theme.Box(name), canvas.Theme.Box(name).Pressed })
                Check(name, new Element { Box = box, Width = 300, Height = 120 });
        foreach (var name in canvas.Theme.TextNames)
        {
            var text = new Text(canvas.Theme.Text(name)) { Width = 900, Height = 200 };
            // Accents above, tails below and four scripts (Latin, Cyrillic, Han and Hangul) reach
            // further out than plain letters would.
            text.SetContent("ÄÇgjß Йщ, 護 뷁");
            Check(name, text);
        }

        void Check(string name, Element element)
        {
            // StrongestEdge only ever grows, so without this reset one bad picture would be blamed
            // on all the names after it.
            canvas.Pages.StrongestEdge = 0;
            canvas.Root.Add(element);
            canvas.Draw();
            // Gone before the next check, so that every frame holds just the element whose name
            // the message gives.
            element.Destroy();
            Assert.True(canvas.Pages.StrongestEdge < 10, $"'{name}' is cut off: the edge of its picture is {canvas.Pages.StrongestEdge} of 255 strong");
        }
    }

    [Fact]
    public void Pictures_never_overlap_and_long_play_starts_the_atlas_over()
    {
        var box = canvas.Root.Add(new Element { Box = canvas.Theme.Box("card-Rare") });
        // A fixed seed gives the same sizes in every run, which the exact number of pages below
        // depends on.
        var random = new Random(1);
        for (var frame = 0; frame < 400; frame++)
        {
            (box.Width, box.Height) = (random.Next(10, 500), random.Next(10, 500));
            canvas.Draw();
            if (frame % 50 == 0)
                foreach (var pictures in canvas.Pages.Pictures)
                    for (var i = 0; i < pictures.Count; i++)
                        for (var j = 0; j < i; j++)
                            Assert.True(pictures[i].And(pictures[j]) is { Width: 0 } or { Height: 0 });
        }
        // MostPages outlives Clear, so it tells the highest number of pages held at once in all
        // 400 frames, not how many are left at the end.
        Assert.Equal(7, canvas.Pages.MostPages);
    }

    [Fact]
    public void A_frame_with_another_number_allocates_nothing()
    {
        canvas.Root.Column.Add(new Element { Box = canvas.Theme.Box("btn-gold"), Width = 300, Height = 90 });
        var price = canvas.Write("", "num");
        // The first round may allocate, since pictures of the digits have to be made. Only the
        // second one is measured.
        CountUp();

        var before = GC.GetAllocatedBytesForCurrentThread();
        CountUp();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void CountUp()
        {
            // Numbers from 10 to 99 always fill both places, so no rest of an older number stays
            // behind, and no string is made that would be counted.
            Span<char> digits = stackalloc char[2];
            for (var number = 10; number < 100; number++)
            {
                number.TryFormat(digits, out _);
                price.SetContent(digits);
                // Frame instead of Draw, because Draw makes a list of places and would itself
                // allocate.
                canvas.Frame();
            }
        }
    }

    [Fact]
    public void A_faded_colour_is_premultiplied()
    {
        canvas.Root.Add(new Marked { Alpha = 0.5f });
        canvas.Draw();

        // Half of (255, 100, 0) is (127.5, 50, 0), and the alpha is 127.5 too; both halves are
        // rounded up to 128.
        Assert.Equal(new Colour(128, 50, 0, 128), canvas.Vertices[0].Colour);
    }

    /// <summary>
    /// An empty canvas counts as a failure, or a test that draws nothing would pass.
    /// </summary>
    bool StandsOnWholePixels()
    {
        foreach (var vertex in canvas.Vertices)
            if (vertex.Position != new Vector2(MathF.Round(vertex.Position.X), MathF.Round(vertex.Position.Y)))
                return false;
        return canvas.Vertices.Length > 0;
    }

    /// <summary>
    /// Paints in a fully opaque colour, so that any fading seen in the vertices comes from the
    /// element's Alpha alone.
    /// </summary>
    sealed class Marked : Element
    {
        protected override void Paint(CanvasPainter painter)
        {
            var colour = new Colour(255, 100, 0);
            painter.Triangle(Vector2.Zero, new Vector2(100, 0), new Vector2(0, 100), colour, colour, colour);
        }
    }
}
