using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;

namespace Game.UI.Scripts;

/// <summary>A tier as a row of stars, each as large as the bar is high. After every five tiers the row begins anew in another colour.
/// View files have it as ratesbar with size="auto 34" tier="{tier}".</summary>
public sealed class RatesBar(PictureBook pictures) : Element
{
    const int RateElements = 5;
    const int TierIndexStep = 5;

    // Neighbours overlap a little, as stars have room between their points.
    const float StarDistance = 0.88f;

    static readonly string[] RatesStyle = ["star", "star-pink", "star-red"];

    int lit;
    Artwork? star;

    public void Apply(int amount)
    {
        star = pictures.Show(RatesStyle[CalcTierIndex(amount)]);
        var count = Math.Clamp(CalcTierLevelOnTierIndex(amount), 0, RateElements);
        if (count == lit)
            return;
        lit = count;
        InvalidateContent();
    }

    /// <summary>How many stars a tier lights.</summary>
    public static int CalcTierLevelOnTierIndex(int tier) => tier % TierIndexStep is var rest and not 0 ? rest : TierIndexStep;

    /// <summary>The colour of a tier's stars.</summary>
    public static int CalcTierIndex(int tier) => tier switch
    {
        <= 5 => 0,
        <= 10 => 1,
        <= 15 => 2,
        _ => 1,
    };

    protected override Vector2 MeasureContent(Vector2 room) =>
        new(lit == 0 ? 0 : (1 + (lit - 1) * StarDistance) * room.Y, room.Y);

    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        var size = Frame.Height;
        for (var i = 0; i < lit; i++)
            painter.Picture(star!, new Rect(i * StarDistance * size, 0, size, size), Tint);
    }
}
