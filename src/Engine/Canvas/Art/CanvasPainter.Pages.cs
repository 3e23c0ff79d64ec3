using System.Numerics;
using Engine.Drawing;

namespace Engine.Canvas.Art;

public sealed partial class CanvasPainter
{
    /// <summary>Draws a whole page that is no part of the atlas, such as the picture of a second camera. Its first row is the lowest one.</summary>
    public void Page(int number, Rect place, Colour tint)
    {
        Stand(place);
        var colour = tint.Premultiplied();
        Add(new CanvasQuad(number, new Rect(0, 0, place.Width * sprites.Scale, place.Height * sprites.Scale), Vector2.UnitY, Vector2.UnitX, colour, colour));
    }
}
