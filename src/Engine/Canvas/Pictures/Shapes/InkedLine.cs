using Engine.Canvas.Art;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>A round stroke, with an ink line around it if wanted.</summary>
// <line path="M0 0 L10 10" colour="white" width="3" ink="2"/>
sealed class InkedLine(ArtNode node) : Shape
{
    readonly SKPath path = node.Path("path");
    readonly Colour colour = node.Colour("colour", node.TextOrNothing("colour") ?? "ink");
    readonly float width = node.Number("width", 4);
    readonly float ink = node.Number("ink", 0);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (ink > 0)
            using (var outline = Stroke(Theme.Ink, width + ink * 2))
                canvas.DrawPath(path, outline);
        using var line = Stroke(colour, width);
        canvas.DrawPath(path, line);
    }
}
