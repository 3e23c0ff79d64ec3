using Engine.Assets;
using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>One piece of a drawing.</summary>
abstract class Shape
{
    static readonly Dictionary<string, Func<ArtNode, Shape>> Kinds = new()
    {
        ["shape"] = node => new InkedShape(node),
        ["oval"] = node => new InkedShape(node),
        ["line"] = node => new InkedLine(node),
        ["group"] = node => new ShapeGroup(node),
        ["ground"] = node => new Ground(node),
        ["glow"] = node => new Glow(node),
        ["rays"] = node => new Rays(node),
        ["bands"] = node => new Bands(node),
        ["dots"] = node => new Dots(node),
        ["portrait"] = node => new PortraitInside(node),
    };

    /// <summary>Draws the piece. The size is that of the whole drawing, in its own units.</summary>
    public abstract void Draw(SKCanvas canvas, Vector2 size);

    public static Shape Read(ArtNode node)
    {
        if (!Kinds.TryGetValue(node.Kind, out var make))
            throw node.Fault($"<{node.Kind}> is no shape{Suggestion.For(node.Kind, Kinds.Keys)}");
        var shape = make(node);
        node.Finish();
        return shape;
    }

    protected static SKPaint Fill(Colour colour) => new() { IsAntialias = true, Color = colour.ToSkia() };

    protected static SKPaint Stroke(Colour colour, float width) => new()
    {
        IsAntialias = true,
        Color = colour.ToSkia(),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>Several colours run from top to bottom.</summary>
    protected static SKPaint Fill(Colour[] colours, float top, float bottom)
    {
        var paint = Fill(colours[0]);
        if (colours.Length == 1)
            return paint;
        paint.Color = SKColors.White; // the alpha of a paint fades its shader too
        paint.Shader = CanvasColours.Gradient(top, bottom, colours);
        return paint;
    }
}
