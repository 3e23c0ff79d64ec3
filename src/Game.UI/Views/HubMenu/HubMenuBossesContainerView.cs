/*
 * Holds the bosses page: one nested panel draws the content state, and the return event goes to
 * the state's Return.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuBossesContainerState
{
    IState ContentState { get; }

    void Return();
}

public sealed class HubMenuBossesContainerView : AutoView<IHubMenuBossesContainerState>
{
    [ViewPart] readonly ViewPanel content;

    protected override AutoViewEventBinding[] Events => [this.Event("return", () => State.Return())];

    protected override void Render()
    {
        base.Render();
        content.Render(State.ContentState);
    }
}
