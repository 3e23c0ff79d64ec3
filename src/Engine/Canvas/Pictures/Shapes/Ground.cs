using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>Fills the whole place, from top to bottom.</summary>
// <ground fill="#3149BE #11174E"/>
sealed class Ground(ArtNode node) : Shape
{
    readonly Colour[] fill = node.Colours("fill");

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = Fill(fill, 0, size.Y);
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
