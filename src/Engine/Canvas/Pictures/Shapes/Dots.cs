using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>A halftone: rows of dots that shrink with the distance from one point until nothing is left.</summary>
// <dots from="1 0" reach="90" step="6" size="5" fill="white"/>     From (0, 0) at the upper left to (1, 1); a reach of "0 620" counts the height only.
sealed class Dots(ArtNode node) : Shape
{
    const float RowHeight = 0.87f; // of a step, so that all neighbours are equally far
    const float Smallest = 0.08f;

    readonly Vector2 from = node.Pair("from", Vector2.Zero);
    readonly Vector2 reach = node.Pair("reach", Vector2.One);
    readonly float step = node.Number("step", 10);
    readonly float diameter = node.Number("size", 8);
    readonly Colour[] fill = node.Colours("fill");

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = Fill(fill, 0, size.Y);
        var start = from * size;
        for (var row = 0; row * step * RowHeight < size.Y; row++)
            for (var column = 0; column * step < size.X + step; column++)
            {
                var dot = new Vector2((column + row % 2 * 0.5f) * step, (row + 0.5f) * step * RowHeight);
                var share = 1 - Fade(dot - start);
                if (share > Smallest)
                    canvas.DrawCircle(dot.X, dot.Y, diameter / 2 * share, paint);
            }
    }

    float Fade(Vector2 away) => new Vector2(reach.X > 0 ? away.X / reach.X : 0, reach.Y > 0 ? away.Y / reach.Y : 0).Length();
}
