namespace Game.UI.Views.Drops;

public interface IDropsMenuState
{
    IState ContentState { get; }

    void Close();
}

public sealed class DropsMenuView : AutoView<IDropsMenuState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.ContentState);
    }
}
