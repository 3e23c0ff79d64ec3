using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Lets an element in the middle of the column reach from one edge of the window to the other, however wide that is.</summary>
public sealed class WindowWide : ElementBehaviour, ICanvasUpdate
{
    public void Update(float seconds) => Element.Width = Element.Canvas!.ScreenSize.X / Element.Canvas.PixelsPerUnit;

    protected override void OnEnabled() => Update(0);
}
