using Engine.Tasks;
using Game.Domain.MainTabs;
using Game.Domain.Quests;
using Game.UI.Widgets.HubMenu;

namespace Game.UI.Flows.Hub;

/// Fades the hub over to another tab, unless that is locked.
public readonly record struct SwitchTabFlow(string TabKey) : IFlow;

sealed class SwitchTabFlowRunner(MainTabsModel mainTabs) : IFlowRunner<SwitchTabFlow>
{
    const float TRANSITION_DURATION = 0.6f;

    public async Task Execute(FlowContext context, SwitchTabFlow flow)
    {
        var tab = mainTabs.Get(flow.TabKey);
        if (!tab.IsUnlocked || tab.ShowUnlock)
            return;

        context.Execute(new CheckQuestGoalsCommand());
        tab.InTransition = true;
        await Wait.Seconds(TRANSITION_DURATION / 2);
        mainTabs.SelectedTab?.IsSelected = false;
        tab.IsSelected = true;
        var pages = HubMenuBaseContainerState.TabNavigatorKey.CurrentState;
        pages?.ReplaceTop(CoreConstants.MainPages.EMPTY);
        pages?.ReplaceTop(tab.Key);
        await Wait.Seconds(TRANSITION_DURATION / 2);
        tab.InTransition = false;
    }
}
