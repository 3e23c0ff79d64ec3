using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>Slanted bands across the whole place, leaning to the right like the headings.</summary>
// <bands width="130" gap="130" lean=".42" fill="white@.04"/>
sealed class Bands(ArtNode node) : Shape
{
    readonly float width = node.Number("width", 10);
    readonly float gap = node.Number("gap", 10);
    readonly float lean = node.Number("lean", 0.42f);
    readonly Colour[] fill = node.Colours("fill");

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var shift = size.Y * lean;
        using var builder = new SKPathBuilder();
        for (var x = -shift; x < size.X; x += width + gap)
            builder.AddPoly([new(x, size.Y), new(x + shift, 0), new(x + shift + width, 0), new(x + width, size.Y)], close: true);
        using var bands = builder.Detach();
        using var paint = Fill(fill, 0, size.Y);
        canvas.DrawPath(bands, paint);
    }
}
