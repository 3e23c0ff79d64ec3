using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>Beams around a point that fade towards their ends.</summary>
// <rays at="50 50" size="100" count="16" fill="white white@.3 white@0"/>
sealed class Rays : Shape
{
    readonly SKPath path;
    readonly SKPoint middle;
    readonly float radius;
    readonly Colour[] fill;

    public Rays(ArtNode node)
    {
        var at = node.Pair("at", Vector2.Zero);
        middle = new SKPoint(at.X, at.Y);
        radius = node.Number("size", 1) / 2;
        fill = node.Colours("fill");
        path = Beams((int)node.Number("count", 16));
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = Fill(Colour.White);
        paint.Shader = SKShader.CreateRadialGradient(middle, radius, CanvasColours.ToSkia(fill), null, SKShaderTileMode.Clamp);
        canvas.DrawPath(path, paint);
    }

    // A beam is as wide as the gap beside it.
    SKPath Beams(int count)
    {
        using var builder = new SKPathBuilder();
        var step = MathF.Tau / count;
        for (var i = 0; i < count; i++)
            builder.AddPoly([middle, OnRim(i * step), OnRim((i + 0.5f) * step)], close: true);
        return builder.Detach();
    }

    SKPoint OnRim(float angle) => new(middle.X + MathF.Cos(angle) * radius, middle.Y + MathF.Sin(angle) * radius);
}
