using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Quests;
using Game.UI.Widgets.HubMenu;
using Velmora.GameProperties;

namespace Game.UI.Flows.Hub;

/// Shows the hub's screen with the tab that was asked for, or else its usual one.
public readonly record struct InitializeHubUIFlow : IFlow;

sealed class InitializeHubUIFlowRunner(MainTabsModel mainTabs, NavigationModel navigation) : IFlowRunner<InitializeHubUIFlow>
{
    public async Task Execute(FlowContext context, InitializeHubUIFlow flow)
    {
        var shown = mainTabs.AllValues.FirstOrDefault(tab => tab.Key == navigation.RequestedHubTab)
            ?? mainTabs.AllValues.First(static tab => tab.DefaultSelected);
        navigation.RequestedHubTab = null;
        foreach (var tab in mainTabs.AllValues)
            tab.IsSelected = tab == shown;

        await context.RootNavigator.NewRootHubMenuBaseContainer();
        if (!shown.DefaultSelected)
            HubMenuBaseContainerState.TabNavigatorKey.CurrentState?.ReplaceTop(shown.Key);
        context.Execute(new CheckQuestGoalsCommand());
        context.Execute(new SyncGamePropertiesCommand());
    }
}
