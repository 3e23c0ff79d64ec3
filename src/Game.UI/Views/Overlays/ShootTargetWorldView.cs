/*
 * Keeps a target marker over its world point and sets its scale anew at each Render, equal on both
 * axes.
 */
using System.Numerics;

namespace Game.UI.Views.Overlays;

public interface IShootTargetWorldState : IWorldOverlayState
{
    float Scale { get; }
}

public sealed class ShootTargetWorldView : WorldOverlayView<IShootTargetWorldState>
{
    protected override void Render()
    {
        base.Render();
        Element.Scale = new Vector2(State.Scale);
    }
}
