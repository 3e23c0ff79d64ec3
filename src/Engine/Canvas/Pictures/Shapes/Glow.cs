/*
 * Paints a radial gradient on a small square around zero, moved and scaled into place, so unequal
 * diameters give an ellipse.
 */
using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>Light that fades from its middle to its rim.</summary>
// <glow at="50 50" size="100" fill="white white@.4 white@0"/>
sealed class Glow(ArtNode node) : Shape
{
    readonly Vector2 middle = node.Pair("at", Vector2.Zero);
    readonly Vector2 diameter = node.Pair("size", Vector2.One);
    readonly Colour[] fill = node.Colours("fill", "white white@0");

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(diameter.X / 2, diameter.Y / 2);
        using var paint = Fill(Colour.White);
        // Clamp carries the last colour into the corners of the square, so a fill that doesn't end
        // transparent shows as a rectangle.
        paint.Shader = SKShader.CreateRadialGradient(SKPoint.Empty, 1, CanvasColours.ToSkia(fill), null, SKShaderTileMode.Clamp);
        canvas.DrawRect(-1, -1, 2, 2, paint);
        canvas.Restore();
    }
}
