/*
 * Paints falling scraps without storing any of them: each frame, Paint works out every scrap's
 * place, angle and size anew from its index and the unscaled clock, then PaintScrap draws it as
 * two triangles. As nothing is remembered between frames, a scrap's index must keep giving the
 * same spread values, or it would jump.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Game.UI.Scripts;

/// Scraps of coloured paper that flutter down through its frame for ever.
public sealed class Confetti : Element
{
    /// <summary>
    /// One scrap for each 36,100 square units: an area of 1900 by 950 gets 50, and one smaller than
    /// a single share gets none.
    /// </summary>
    const float AreaPerScrap = 190 * 190;
    const float ScrapWidth = 22;
    /// <summary>
    /// Reached to both sides, so a scrap near the edge can swing out of the frame.
    /// </summary>
    const float Sway = 34;

    static readonly Colour[] Colours = [new(255, 210, 62), new(255, 92, 138), new(92, 230, 255), new(139, 234, 60), Colour.White];

    protected override void Paint(CanvasPainter painter)
    {
        var (area, time) = (Surface, Canvas!.Clock.UnscaledTime);
        var count = (int)(area.Width * area.Height / AreaPerScrap);
        for (var i = 0; i < count; i++)
        {
            // Share of the height already fallen, from 0 to 1. Speeds lie between 0.1 and 0.2 per
            // second, so a fall takes 5 to 10 seconds before the remainder starts it again at the
            // top.
            var fallen = (float)((Spread(i, 0.5698f) + time * (0.1f + 0.1f * Spread(i, 0.4142f))) % 1);
            var angle = (float)((i + time * (2 + 3 * Spread(i, 0.732f))) % Math.Tau);
            var middle = new Vector2(area.Left + Spread(i, 0.7549f) * area.Width + Sway * MathF.Sin(angle), area.Top - fallen * area.Height);
            // Full size until 0.8 of the way, then shrinking: at 0.9 it is half, at the bottom
            // nothing, which hides the jump back to the top.
            PaintScrap(painter, middle, angle + i, MathF.Min(1, 5 * (1 - fallen)), Colours[i % Colours.Length]);
        }
    }

    // Steps of an irrational length scatter more evenly than chance does, and need no memory.
    static float Spread(int index, float step) => index * step % 1;

    static void PaintScrap(CanvasPainter painter, Vector2 middle, float angle, float size, Colour colour)
    {
        var along = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (size * ScrapWidth / 2);
        // The cosine takes the height through zero and back, so the flat scrap seems to turn over
        // as it spins.
        var across = new Vector2(-along.Y, along.X) * (0.65f * MathF.Cos(2 * angle));
        painter.Triangle(middle - along - across, middle + along - across, middle + along + across, colour, colour, colour);
        painter.Triangle(middle - along - across, middle + along + across, middle - along + across, colour, colour, colour);
    }
}
