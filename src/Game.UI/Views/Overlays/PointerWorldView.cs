/*
 * Keeps an element over a point of the world and hands it a rotation and a visibility flag from
 * the state.
 */
namespace Game.UI.Views.Overlays;

public interface IPointerWorldState : IWorldOverlayState
{
    float Rotation { get; }

    bool IsVisible { get; }
}

public sealed class PointerWorldView : WorldOverlayView<IPointerWorldState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("rotation", () => State.Rotation),
        this.Variable("is_visible", () => State.IsVisible, true),
    ];
}
