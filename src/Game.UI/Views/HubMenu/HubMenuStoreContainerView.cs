/*
 * Holds the store page, drawing its content and its header in two nested panels that each get a
 * state of their own.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuStoreContainerState
{
    IState ContentState { get; }

    IState HeaderState { get; }
}

public sealed class HubMenuStoreContainerView : AutoView<IHubMenuStoreContainerState>
{
    [ViewPart] readonly ViewPanel content;
    [ViewPart] readonly ViewPanel header;

    protected override void Render()
    {
        base.Render();
        content.Render(State.ContentState);
        header.Render(State.HeaderState);
    }
}
