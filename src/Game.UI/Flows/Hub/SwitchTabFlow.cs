/*
 * Changes the hub's page and the selected tab together, either by a cut or by a fade. A tab that
 * can't be shown ends the flow before anything changes. Afterwards the radio tab goes straight on
 * to open packs that are waiting, and the flow lasts until that is done.
 */
using Engine.Tasks;
using Engine.Widgets.Routes;
using Game.Domain.MainTabs;
using Game.Domain.Quests;
using Game.Domain.Summons;
using Game.UI.Widgets.HubMenu;

namespace Game.UI.Flows.Hub;

/// <summary>Fades the hub over to another tab, unless that is locked or has no page.</summary>
public readonly record struct SwitchTabFlow(string TabKey, bool InstantSwitch = false) : IFlow;

sealed class SwitchTabFlowRunner(MainTabsModel mainTabs, SummonsModel summons, HubPages pages) : IFlowRunner<SwitchTabFlow>
{
    const float TRANSITION_DURATION = 0.6f;

    /// <summary>
    /// Null while the hub's container has no live state; the page change is then skipped.
    /// </summary>
    static NavigatorState? Navigator => HubMenuBaseContainerState.TabNavigatorKey.CurrentState;

    public async Task Execute(FlowContext context, SwitchTabFlow flow)
    {
        var tab = mainTabs.Get(flow.TabKey);
        if (!pages.CanShow(tab))
            return;
        // With no tab selected yet, the target is selected at once and does not wait for the
        // middle of the fade.
        if (mainTabs.SelectedTab == null)
            tab.IsSelected = true;
        context.Execute(new CheckQuestGoalsCommand());
        await (flow.InstantSwitch ? Cut(context, tab) : Fade(tab));
        if (tab.Key == CoreConstants.MainTabs.RADIO && summons.NextSummon != null)
            await context.InitiateFlow(new SummonOpeningFlow());
    }

    /// <summary>
    /// Leaves an existing selection alone, so the caller must have selected the tab, as
    /// InitializeHubUIFlow does. A page already on top is not replaced.
    /// </summary>
    async Task Cut(FlowContext context, MainTabModel tab)
    {
        await context.NextFrameInterruptible(this);
        if (Navigator is { } navigator && navigator.TopmostRoute.Key != tab.Key)
            navigator.ReplaceTop(tab.Key);
    }

    async Task Fade(MainTabModel tab)
    {
        tab.InTransition = true;
        try
        {
            // Half of 0.6 seconds passes on each side, so the page changes 0.3 seconds in.
            await Wait.Seconds(TRANSITION_DURATION / 2);
            // Deselecting comes first, so a fade to the tab that is already selected still leaves
            // it selected.
            mainTabs.SelectedTab?.IsSelected = false;
            tab.IsSelected = true;
            Navigator?.ReplaceTop(CoreConstants.MainPages.EMPTY);
            Navigator?.ReplaceTop(tab.Key);
            await Wait.Seconds(TRANSITION_DURATION / 2);
        }
        finally
        {
            tab.InTransition = false;
        }
    }
}
