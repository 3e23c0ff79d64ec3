using Engine.Hosting;
using Game.Domain.Currencies;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.UI.Widgets.HubMenu;
using Velmora.GameProperties;

namespace Game.UI.Flows.Hub;

/// <summary>Shows the hub's screen with the tab that was asked for, or with its usual one if the player may not see that yet.</summary>
public readonly record struct InitializeHubUIFlow(bool IsOutOfMission) : IFlow;

sealed class InitializeHubUIFlowRunner(MainTabsModel mainTabs, NavigationModel navigation, CurrenciesModel currencies, HubPages pages)
    : IFlowRunner<InitializeHubUIFlow>
{
    public async Task Execute(FlowContext context, InitializeHubUIFlow flow)
    {
        var shown = mainTabs.AllValues.FirstOrDefault(tab => tab.Key == navigation.RequestedHubTab && pages.CanShow(tab))
            ?? mainTabs.AllValues.FirstOrDefault(static tab => tab.DefaultSelected)
            ?? mainTabs.AllValues.First(pages.CanShow); // the table has a fault in the usual one
        navigation.RequestedHubTab = null;
        foreach (var tab in mainTabs.AllValues)
            tab.IsSelected = tab == shown;

        // The player may click as soon as the hub is seen.
        using (context.AllowFlowInterruption(this))
            await context.RootNavigator.NewRootHubMenuBaseContainer();
        await context.InitiateFlow(new SwitchTabFlow(shown.Key, InstantSwitch: flow.IsOutOfMission));
        foreach (var currency in currencies.Values)
            Log.Info($"[GPM] {currency.Key} : {currency.Gpm}");
        context.Execute(new SyncGamePropertiesCommand());
        context.RequestAppUpdateFlow();
    }
}
