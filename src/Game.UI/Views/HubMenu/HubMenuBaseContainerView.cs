/*
 * Frames the hub menu: it renders the tab bar, the content of the tabs and the ad offers in three
 * nested panels, each from its own state. The bound variables describe the frame around them, such
 * as the selected tab, a running transition and whether the main tabs are hidden.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuBaseContainerState
{
    string TabKey { get; }

    bool InTransition { get; }

    /// <summary>Whether the selected page, or the one that is to come, hides the map.</summary>
    bool IsOnBlue { get; }

    bool HideMainTabs { get; }

    /// <summary>
    /// A variable of its own beside HideMainTabs; the view does not combine the two, so the state
    /// has to keep them in step.
    /// </summary>
    bool HideMainTabsSmoothly { get; }

    bool ShowTabsBg { get; }

    IState TabPanel { get; }

    IState TabsContentState { get; }

    IState AdOffersPanelState { get; }
}

public sealed class HubMenuBaseContainerView : AutoView<IHubMenuBaseContainerState>
{
    [ViewPart] readonly ViewPanel tabPanel;
    [ViewPart] readonly ViewPanel tabsContentPanel;
    [ViewPart] readonly ViewPanel adOffersPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hide_main_tabs", () => State.HideMainTabs),
        this.Variable("show_tabs_bg", () => State.ShowTabsBg, true),
        this.Variable("hide_main_tabs_smoothly", () => State.HideMainTabsSmoothly),
        this.Variable("tab_key", () => State.TabKey, "Map"),
        this.Variable("in_transition", () => State.InTransition),
        this.Variable("is_on_blue", () => State.IsOnBlue),
    ];

    protected override void Render()
    {
        base.Render();
        tabPanel.Render(State.TabPanel);
        tabsContentPanel.Render(State.TabsContentState);
        adOffersPanel.Render(State.AdOffersPanelState);
    }
}
