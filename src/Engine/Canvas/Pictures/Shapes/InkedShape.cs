using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>A surface with an ink line around it, lit from the upper left.</summary>
// <shape path="M0 0 H10 V10Z" fill="#FFD23E" ink="5" shade=".2" lit=".3"/>     <oval at="50 50" size="20 10" fill="white"/>
sealed class InkedShape : Shape
{
    // How far the lit face lies from the shaded one.
    const float ShadeX = 7, ShadeY = 4;
    const float EdgeX = 1.8f, EdgeY = 2.4f;

    readonly SKPath path;
    readonly Colour[] fill;
    readonly Colour[] shaded;
    readonly float ink, shade, lit;

    public InkedShape(ArtNode node)
    {
        path = node.Kind == "oval" ? Oval(node) : node.Path("path");
        fill = node.Colours("fill");
        ink = node.Number("ink", 0);
        shade = node.Number("shade", 0);
        lit = node.Number("lit", 0);
        shaded = [.. fill.Select(colour => Palette.Darker(colour, shade))];
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var bounds = path.TightBounds;
        if (ink > 0)
            using (var line = Stroke(Theme.Ink, ink * 2))
                canvas.DrawPath(path, line);
        using (var surface = Fill(shade > 0 ? shaded : fill, bounds.Top, bounds.Bottom))
            canvas.DrawPath(path, surface);
        if (shade <= 0 && lit <= 0)
            return;
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        if (shade > 0)
            DrawLitFace(canvas, bounds);
        if (lit > 0)
            DrawLitEdge(canvas);
        canvas.Restore();
    }

    void DrawLitFace(SKCanvas canvas, SKRect bounds)
    {
        canvas.Save();
        canvas.Translate(-ShadeX, -ShadeY);
        using var face = Fill(fill, bounds.Top, bounds.Bottom);
        canvas.DrawPath(path, face);
        canvas.Restore();
    }

    // The edge is what the shape leaves free when it is moved away from the light.
    void DrawLitEdge(SKCanvas canvas)
    {
        using var around = new SKPath(path) { FillType = SKPathFillType.InverseWinding };
        using var light = Fill(Colour.White with { A = (byte)(lit * 255) });
        canvas.Translate(EdgeX, EdgeY);
        canvas.DrawPath(around, light);
    }

    static SKPath Oval(ArtNode node)
    {
        var (middle, size) = (node.Pair("at", Vector2.Zero), node.Pair("size", Vector2.One));
        using var builder = new SKPathBuilder();
        builder.AddOval(new SKRect(middle.X - size.X / 2, middle.Y - size.Y / 2, middle.X + size.X / 2, middle.Y + size.Y / 2), SKPathDirection.Clockwise);
        return builder.Detach();
    }
}
