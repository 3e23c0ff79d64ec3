using System.Numerics;
using Game.UI.Scripts;

namespace Game.UI.Views.Overlays;

public interface IWorldOverlayState
{
    Vector3 WorldPos { get; }
}

/// <summary>A view whose middle stays over a point of the world.</summary>
public abstract class WorldOverlayView<TState> : AutoView<TState> where TState : class, IWorldOverlayState
{
    WorldView worldView = null!;

    protected virtual bool FollowsWorld => true;

    /// <summary>Whether all of it stays in the window while its point is there.</summary>
    protected virtual bool StaysInside => false;

    protected override void OnAdded() => worldView = Element.Add(new WorldView(() => State.WorldPos) { IsEnabled = false });

    protected override void Activate()
    {
        base.Activate();
        worldView.Reach = StaysInside ? Element.Width.Units / 2 : 0;
        worldView.IsEnabled = FollowsWorld;
    }

    protected override void Deactivate()
    {
        base.Deactivate();
        worldView.IsEnabled = false;
    }
}
