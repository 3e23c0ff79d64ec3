using System.Numerics;
using Engine.Canvas;

namespace Game.UI.Views.Overlays;

public interface IScreenEffectState
{
    Vector2 ScreenPosition { get; }

    void NotifyPlayed();
}

public sealed class ScreenEffectView : AutoView<IScreenEffectState>
{
    protected override AutoViewEventBinding[] Events => [this.Event("finish", () => State.NotifyPlayed())];

    protected override void Activate()
    {
        base.Activate();
        Element.StandAt(State.ScreenPosition);
    }
}

static class CanvasPoint
{
    /// <summary>Puts a view of a layer at a point of the canvas, counted from the lower left corner.</summary>
    public static void StandAt(this Element view, Vector2 point)
    {
        // The layer has its middle where the canvas has.
        if (view.Canvas is { } canvas)
            view.Position = point - canvas.Frame.Centre;
    }
}
