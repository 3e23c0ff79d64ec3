using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>The portrait for which the drawing is made.</summary>
// <portrait at="50 50" size="70 81"/>     The place is that of its middle.
sealed class PortraitInside(ArtNode node) : Shape
{
    readonly Artwork portrait = node.Portrait;
    readonly Vector2 at = node.Pair("at", Vector2.Zero);
    readonly Vector2 room = node.Pair("size", Vector2.One);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Translate(at.X - room.X / 2, at.Y - room.Y / 2);
        portrait.Draw(canvas, room.X, room.Y);
        canvas.Restore();
    }
}
