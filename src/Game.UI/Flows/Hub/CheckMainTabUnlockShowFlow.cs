using Game.Domain.MainTabs;
using Game.UI.Widgets.HubMenu;
using Velmora.UI.AnimationSequencer;

namespace Game.UI.Flows.Hub;

/// <summary>Tells the player of every tab that has opened since the last time. A tab without a page is announced once it has one.</summary>
public readonly record struct CheckMainTabUnlockShowFlow : IFlow;

sealed class CheckMainTabUnlockShowFlowRunner(MainTabsModel mainTabs, HubPages pages) : IFlowRunner<CheckMainTabUnlockShowFlow>
{
    const string Sequence = "hub_menu_tab_unlock";

    bool isAnnouncing;

    public async Task Execute(FlowContext context, CheckMainTabUnlockShowFlow flow)
    {
        // An update, or another click on the tab, may come by while its sign flies.
        if (isAnnouncing)
            return;
        isAnnouncing = true;
        try
        {
            foreach (var tab in mainTabs.AllValues)
                if (tab.ShowUnlock && pages.Has(tab) && context.RootNavigator.RouteCount == 1)
                    await Announce(context, tab.Key);
        }
        finally
        {
            isAnnouncing = false;
        }
    }

    async Task Announce(FlowContext context, string tabKey)
    {
        await context.RootNavigator.PushHubMenuTabUnlock(tabKey);
        // The player may use the hub while the sign flies into the bar. The sign flies only if no page covers the bar.
        if (mainTabs.IsBarShown)
            using (context.AllowFlowInterruption(this))
                await AnimationSequencerGlobal.Play(Sequence, tabKey);
        context.Execute(new UnlockMainTabCommand(tabKey));
    }
}
