/*
 * Scales shapes from their own units into the given rectangle, clipped at its edges, later ones in
 * front.
 */
using Engine.Canvas.Pictures.Shapes;
using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>Shapes that were written down in an art file.</summary>
sealed class InkedDrawing(string name, Vector2 size, Shape[] shapes, bool isSmooth = false, bool standsOnFoot = false) : Artwork(name)
{
    public override float Proportion => size.Y > 0 && !isSmooth ? size.X / size.Y : 0;

    public override bool IsSmooth => isSmooth;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, width, height));
        // 1080 by 0 in a place of 540 by 960 becomes 1080 by 1920, scaled by 0.5.
        var units = size.Y > 0 ? size : new Vector2(size.X, size.X * height / width); // height 0: as high as the place
        var scale = new Vector2(width, height) / units;
        if (!isSmooth)
            scale = new Vector2(MathF.Min(scale.X, scale.Y));
        // Spare height goes above a picture that stands on its foot, otherwise half above and half
        // below.
        canvas.Translate((width - units.X * scale.X) / 2, (height - units.Y * scale.Y) / (standsOnFoot ? 1 : 2));
        canvas.Scale(scale.X, scale.Y);
        foreach (var shape in shapes)
            shape.Draw(canvas, units);
        canvas.Restore();
    }
}
