using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;

namespace Engine.Tests.Letters;

/// <summary>A canvas with the game's own theme, drawn onto pages that remember what was put on them.</summary>
sealed class ShownCanvas
{
    readonly CanvasPainter painter;

    public ShownCanvas()
    {
        var assets = new AssetStore(AssetStore.FindContent());
        var pictures = new PictureBook(assets, PictureBook.IconFile);
        assets.Register(file => new Theme(file, pictures));
        Theme = assets.Load<Theme>("ui/Theme");
        painter = new CanvasPainter(Pages);
    }

    public Theme Theme { get; }

    public KeptPages Pages { get; } = new();

    public CanvasRoot Root { get; } = new(new Clock(new SteppedTime()));

    /// <summary>A window whose pixels are the canvas's units.</summary>
    public Vector2 Window { get; set; } = PortraitColumn.Size;

    public Text Write(string content, string style = "body", float width = 600, float height = 900)
    {
        var text = Root.Column.Add(new Text(Theme.Text(style)) { Width = width, Height = height });
        text.SetContent(content);
        return text;
    }

    public void Frame()
    {
        Root.Layout(Window);
        painter.Paint(Root);
    }

    /// <summary>Draws a frame and gives the places of its quads.</summary>
    public List<Rect> Draw()
    {
        Frame();
        var places = new List<Rect>();
        for (var i = 0; i < painter.Vertices.Length; i += 4)
        {
            var (upperLeft, lowerRight) = (painter.Vertices[i].Position, painter.Vertices[i + 2].Position);
            places.Add(new Rect(upperLeft.X, lowerRight.Y, lowerRight.X - upperLeft.X, upperLeft.Y - lowerRight.Y));
        }
        return places;
    }

    /// <summary>What was drawn last.</summary>
    public ReadOnlySpan<CanvasVertex> Vertices => painter.Vertices;
}
