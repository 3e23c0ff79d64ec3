/*
 * Stays over a point of the world and tells its element whether the lesson is to show.
 */
namespace Game.UI.Views.Overlays;

public interface IShootingLessonWorldState : IWorldOverlayState
{
    bool Show { get; }
}

public sealed class ShootingLessonWorldView : WorldOverlayView<IShootingLessonWorldState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("show", () => State.Show, true)];
}
