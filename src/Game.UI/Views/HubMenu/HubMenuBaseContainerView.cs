namespace Game.UI.Views.HubMenu;

public interface IHubMenuBaseContainerState
{
    bool HideMainTabs { get; }

    IState TabPanel { get; }

    IState TabsContentState { get; }

}

public sealed class HubMenuBaseContainerView : AutoView<IHubMenuBaseContainerState>
{
    [ViewPart] readonly ViewPanel tabPanel;
    [ViewPart] readonly ViewPanel tabsContentPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("hide_main_tabs", () => State.HideMainTabs)];

    protected override void Render()
    {
        base.Render();
        tabPanel.Render(State.TabPanel);
        tabsContentPanel.Render(State.TabsContentState);
    }
}
