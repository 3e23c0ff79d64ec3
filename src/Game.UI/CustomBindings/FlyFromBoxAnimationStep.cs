using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Game.UI.Widgets.Summons;

namespace Game.UI.CustomBindings;

/// <summary>Brings an element home in a bow from where the summon's box stands: <flyFromBox element="pivot" from="startPoint" seconds="0.4"/></summary>
[ViewTag("flyFromBox")]
public sealed class FlyFromBoxAnimationStep : ElementStep
{
    Vector2 start;
    Vector2 middle;

    /// <summary>Where it comes from as long as there is no box.</summary>
    public Element? From { get; set; }

    protected override void OnStart()
    {
        Changed.Shift = Vector2.Zero;
        if (SummonDropMenuWidget.DeattractorPosition != Vector2.Zero)
            Changed.CanvasPosition = SummonDropMenuWidget.DeattractorPosition;
        else if (From != null)
            Changed.CanvasPosition = From.CanvasPosition;
        start = Changed.Shift;
        middle = start / 2 + new Vector2((RandomUtils.Source.NextSingle() - 0.5f) * start.Length(), 0);
    }

    // A smooth curve through the three places.
    protected override void Show(float part) => Changed.Shift = part < 0.5f
        ? Between(2 * start - middle, start, middle, Vector2.Zero, part * 2)
        : Between(start, middle, Vector2.Zero, -middle, part * 2 - 1);

    // The curve of Catmull and Rom from the second place to the third.
    static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float part) =>
        from + part / 2 * (to - before + part * (2 * before - 5 * from + 4 * to - after + part * (3 * (from - to) + after - before)));
}
