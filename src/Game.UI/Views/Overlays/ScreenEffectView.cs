using System.Numerics;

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

        // The layer has its middle where the canvas has.
        if (Element.Canvas is { } canvas)
            Element.Position = State.ScreenPosition - canvas.Frame.Centre;
    }
}
