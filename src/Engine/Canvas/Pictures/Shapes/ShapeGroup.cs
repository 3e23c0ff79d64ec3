using SkiaSharp;

namespace Engine.Canvas.Pictures.Shapes;

/// <summary>Shapes that are moved, turned or cut off together.</summary>
// <group at="50 50" turn="10" scale=".5" clip="M0 0 H10 V10Z"> ... </group>     The clip lies in the group's own units.
sealed class ShapeGroup : Shape
{
    readonly Vector2 at, scale;
    readonly float turn;
    readonly SKPath? clip;
    readonly Shape[] shapes;

    public ShapeGroup(ArtNode node)
    {
        at = node.Pair("at", Vector2.Zero);
        scale = node.Pair("scale", Vector2.One);
        turn = node.Number("turn", 0);
        clip = node.TextOrNothing("clip") == null ? null : node.Path("clip");
        shapes = [.. node.Children.Select(Read)];
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale.X, scale.Y);
        if (clip != null)
            canvas.ClipPath(clip, SKClipOperation.Intersect, antialias: true);
        foreach (var shape in shapes)
            shape.Draw(canvas, size);
        canvas.Restore();
    }
}
