/*
 * Holds the missions page, which is one nested panel drawn from State.ContentState and nothing
 * else.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuMissionsContainerState
{
    IState ContentState { get; }
}

public sealed class HubMenuMissionsContainerView : AutoView<IHubMenuMissionsContainerState>
{
    [ViewPart] readonly ViewPanel content;

    protected override void Render()
    {
        base.Render();
        content.Render(State.ContentState);
    }
}
