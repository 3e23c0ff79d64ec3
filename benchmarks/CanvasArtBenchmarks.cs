/*
 * Times the layout and painting of a page that grows from case to case. All cases use one canvas,
 * so the second also paints the boxes of the first, and the third paints everything before it as
 * well; their order is part of what they measure. Paint runs as many frames as the count given to
 * the report.
 */
using System.Globalization;
using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;

namespace Benchmarks;

/// <summary>The whole interface is drawn in every frame.</summary>
public sealed class CanvasArtBenchmarks : IBenchmarks
{
    const string Line = "Level up 4,820 +190 ready";
    const int Frames = 100;

    public string Area => "CanvasArt";

    public void Run(Report report)
    {
        var assets = new AssetStore(AssetStore.FindContent());
        var pictures = new PictureBook(assets, PictureBook.IconFile);
        assets.Register(file => new Theme(file, pictures));
        var theme = assets.Load<Theme>("ui/Theme");
        var canvas = new CanvasRoot(new Clock(TimeProvider.System));
        var painter = new CanvasPainter();

        AddBoxes(canvas.Column, theme.Box("row"), 500);
        report.Measure("paint 500 boxes", "0.1 ms", Frames, () => Paint(canvas, painter));

        // Line has 21 letters that are not spaces, so 2000 / 21 = 95 texts, which makes 1,995
        // inked letters.
        AddTexts(canvas.Column, theme.Text("num"), 2000 / Line.Count(letter => letter != ' '));
        report.Measure("paint 500 boxes and 2,000 inked letters", "0.3 ms", Frames, () => Paint(canvas, painter));

        var damage = new Text(theme.Text("crit")) { Width = 200, Height = 80 };
        canvas.Column.Add(damage);
        var number = 10000;
        var countUp = () =>
        {
            Span<char> digits = stackalloc char[5];
            // Steps of 7 lead from 10,000 to exactly 99,999 (12,857 * 7 = 89,999) and then back.
            // So the number keeps five digits and fits the span; another start or step could pass
            // 99,999 and need a sixth.
            number = number < 99999 ? number + 7 : 10000;
            number.TryFormat(digits, out _, provider: CultureInfo.InvariantCulture);
            damage.SetContent(digits);
        };
        report.Measure("the same while 5 letters change in every frame", "0.3 ms", Frames, () => Paint(canvas, painter, countUp));
    }

    static void AddBoxes(Element parent, BoxStyle box, int count)
    {
        // Ten boxes fill a row: box 23 stands at x = 3 * 108 = 324 and y = 2 * 38 = 76.
        for (var i = 0; i < count; i++)
            parent.Add(new Element { Box = box, Width = 104, Height = 36, Anchor = Vector2.Zero, Pivot = Vector2.Zero, Position = new Vector2(i % 10 * 108, i / 10 * 38) });
    }

    static void AddTexts(Element parent, TextStyle style, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var text = parent.Add(new Text(style) { Width = 500, Height = 40, Anchor = Vector2.Zero, Pivot = Vector2.Zero, Position = new Vector2(i % 2 * 520, i / 2 * 38) });
            text.SetContent(Line);
        }
    }

    static void Paint(CanvasRoot canvas, CanvasPainter painter, Action? change = null)
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // The change comes before the layout, so that the same frame lays out and paints the
            // new content.
            change?.Invoke();
            canvas.Layout(PortraitColumn.Size);
            painter.Paint(canvas);
        }
    }
}
