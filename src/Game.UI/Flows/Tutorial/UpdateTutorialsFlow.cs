using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.Domain.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// Shows the steps that are due at a place, one after the other.
public readonly record struct UpdateTutorialsFlow(TutorialPlacement Placement) : IFlow;

sealed class UpdateTutorialsFlowRunner(TutorialsModel tutorials, MainTabsModel mainTabs) : IFlowRunner<UpdateTutorialsFlow>
{
    const string TeamScreen = "team_screen";

    public async Task Execute(FlowContext context, UpdateTutorialsFlow flow)
    {
        foreach (var step in tutorials.Values)
            if (step.Placement == flow.Placement && step.IsActive && IsItsScreenShown(context, step))
                await context.InitiateFlow(new ShowTutorialFlow(step.Key));
    }

    // Most lead from the hub itself to what they point at.
    bool IsItsScreenShown(FlowContext context, TutorialModel step) => step.Key switch
    {
        CoreConstants.Tutorials.GATHER_TEAM => context.RootNavigator.TopmostRoute.Key == TeamScreen,
        CoreConstants.Tutorials.UPGRADES => context.RootNavigator.RouteCount == 1 && mainTabs is { AnyTabInTransition: false, SelectedTab.Key: CoreConstants.MainTabs.HEROES },
        _ => step.Placement != TutorialPlacement.Hub || context.RootNavigator.RouteCount == 1,
    };
}
