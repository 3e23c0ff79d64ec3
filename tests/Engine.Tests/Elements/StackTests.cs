using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

public sealed class StackTests
{
    readonly PlayedCanvas canvas = new();

    [Fact]
    public void Children_that_grow_share_what_the_others_leave()
    {
        var row = canvas.Root.Add(new Row { Width = 500, Height = 100, Gap = 10, Padding = new Edges(5) });
        var icon = row.Add(Box.Sized(90, 40));
        row.Add(Box.Sized(200, 40)).IsShown = false;
        var name = row.Add(new Element { Grow = 1 });
        var bar = row.Add(new Element { Grow = 3, Height = 20 });
        var badge = row.Add(new Element { Width = 30, Height = 30, IsFree = true, Anchor = Vector2.One, Pivot = Vector2.One });

        canvas.Frame();

        Assert.Equal(["5 30 90 40", "105 5 95 90", "210 40 285 20", "465 5 30 30"], new[] { icon, name, bar, badge }.Select(Box.Place));
    }

    [Theory]
    [InlineData(Alignment.Start, Alignment.Start, "0 0 40 50", "0 60 80 50")]
    [InlineData(Alignment.Centre, Alignment.Centre, "30 95 40 50", "10 155 80 50")]
    [InlineData(Alignment.End, Alignment.End, "60 190 40 50", "20 250 80 50")]
    public void A_column_reads_from_top_to_bottom(Alignment along, Alignment across, string first, string second)
    {
        var column = canvas.Root.Add(new Column { Width = 100, Height = 300, Gap = 10, Align = along, CrossAlign = across });
        column.Add(Box.Sized(40, 50));
        column.Add(Box.Sized(80, 50));

        canvas.Frame();

        Assert.Equal([first, second], column.Children.Select(Box.Place));
    }

    // A popup that is as high as the text beside its icon needs.
    [Fact]
    public void Content_that_wraps_decides_the_height()
    {
        var popup = canvas.Root.Add(new Column { Width = 400, Height = Extent.Content, Padding = new Edges(20), Gap = 10 });
        popup.Add(new Element { IsFree = true }); // its ground
        popup.Add(new Element { Height = 50 });
        var line = popup.Add(new Row { Height = Extent.Content });
        line.Add(Box.Sized(60, 60));
        var text = line.Add(new WrappedText { Area = 300 * 100, Grow = 1, Height = Extent.Content });

        canvas.Frame();
        Assert.Equal("60 0 300 100", Box.Place(text));
        Assert.Equal(20 + 50 + 10 + 100 + 20, popup.Frame.Height);

        text.Area = 300 * 200;
        text.InvalidateLayout();
        canvas.Frame();
        Assert.Equal(20 + 50 + 10 + 200 + 20, popup.Frame.Height);
    }

    [Fact]
    public void A_ground_as_large_as_its_parent_does_not_blow_up_a_chip_around_its_label()
    {
        var chip = canvas.Root.Add(new Element { Width = Extent.Content, Height = Extent.Content, Padding = new Edges(8) });
        var ground = chip.Add(new Element());
        ground.Add(Box.Sized(10, 10));
        chip.Add(Box.Sized(70, 30));

        canvas.Frame();

        Assert.Equal(new Vector2(86, 46), chip.Frame.Size);
        Assert.Equal("8 8 70 30", Box.Place(ground));
    }

    [Fact]
    public void A_grid_fills_line_after_line_and_centres_the_short_last_one()
    {
        var grid = canvas.Root.Add(new Grid { Width = 400, Height = Extent.Content, Columns = 3, Gap = 10, LineGap = 20, Align = Alignment.Centre, LineAlign = Alignment.Centre });
        for (var i = 0; i < 6; i++)
            grid.Add(Box.Sized(100, 50));
        grid.Children[1].IsShown = false;

        canvas.Frame();

        Assert.Equal(["40 0 100 50", "150 0 100 50", "260 0 100 50", "95 70 100 50", "205 70 100 50"], grid.Children.Where(child => child.IsShown).Select(Box.Place));
        Assert.Equal(120, grid.Frame.Height);
    }

    [Fact]
    public void Shares_in_a_grid_are_taken_of_its_cells()
    {
        var grid = canvas.Root.Add(new Grid { Width = 320, Height = 100, Columns = 3, Gap = 10 });
        for (var i = 0; i < 4; i++)
            grid.Add(new Element { Height = 40 });

        canvas.Frame();

        Assert.Equal(["0 0 100 40", "110 0 100 40", "220 0 100 40", "0 50 100 40"], grid.Children.Select(Box.Place));
    }

    sealed class WrappedText : Element
    {
        public float Area { get; set; }

        protected override Vector2 MeasureContent(Vector2 room) => new(room.X, Area / room.X);
    }
}
