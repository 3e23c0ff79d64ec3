using System.Numerics;
using Engine.Canvas;
using Engine.Reactive;
using Velmora.UI.Tutorials;

namespace Game.UI.Views.Tutorials;

public interface ITutorialState
{
    string TutorialKey { get; }

    bool ShowMessageAtHeader { get; }

    bool ShowMessageAtFooter { get; }

    /// <summary>Whether the marked place answers as soon as it is pressed.</summary>
    bool TakesPress { get; }

    void Tap();

    void PressMarked();
}

/// <summary>Everything is in the shade but the sign that the tutorial has put up.</summary>
public sealed class TutorialView : AutoView<ITutorialState>, ICanvasUpdate
{
    const float Margin = 16;

    // Up to here the message at the foot covers the screen.
    const float FootHeight = 400;

    readonly Atom<bool> pointsAtFoot = new(false);

    [ViewPart] readonly Element shade;
    [ViewPart] readonly Element spotlight;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tutorial_key", () => State.TutorialKey, "Tutorial_9_Shooting_Tip_Mission"),
        this.Variable("show_message_at_header", () => State.ShowMessageAtHeader || !State.ShowMessageAtFooter && pointsAtFoot.Value),
        this.Variable("show_message_at_footer", () => State.ShowMessageAtFooter),
        this.Variable("takes_press", () => State.TakesPress),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("tap", () => State.Tap()),
        this.Event("press_marked", () => State.PressMarked()),
    ];

    // The sign can still be on its way: menus slide in, lists scroll.
    public void Update(float seconds)
    {
        if (!HasState)
            return;
        var sign = TutorialObjectGlobal.Shown;
        shade.IsShown = sign == null;
        spotlight.IsShown = sign != null;
        if (sign == null)
            return;
        var half = OnPixels(sign.Frame.Size / 2 + new Vector2(Margin));
        (spotlight.Width, spotlight.Height) = (2 * half.X, 2 * half.Y);
        spotlight.CanvasPosition = OnPixels(Vector2.Transform(sign.Frame.Size / 2, sign.ToCanvas));
        pointsAtFoot.Value = spotlight.CanvasPosition.Y - spotlight.Height.Units / 2 < FootHeight;
    }

    // Between the shades round the spotlight a bright line would stay if they met within a pixel.
    Vector2 OnPixels(Vector2 units)
    {
        var canvas = Element.Canvas!;
        return canvas.FromScreen(Vector2.Round(canvas.ToScreen(units)));
    }
}
