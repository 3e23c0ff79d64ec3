using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.Domain.Tutorials;
using Game.UI.Widgets.Teams;

namespace Game.UI.Flows.Tutorial;

/// <summary>Shows the steps that are due at a place, one after the other. A step waits while the player can't pay for its first action.</summary>
public readonly record struct UpdateTutorialsFlow(TutorialPlacement Placement) : IFlow;

sealed class UpdateTutorialsFlowRunner(TutorialsModel tutorials, MainTabsModel mainTabs, TutorialScripts scripts) : IFlowRunner<UpdateTutorialsFlow>
{
    const string TeamScreen = "team_screen";

    public async Task Execute(FlowContext context, UpdateTutorialsFlow flow)
    {
        foreach (var step in tutorials.Values)
            if (step.Placement == flow.Placement && step.IsActive && IsItsScreenShown(context, step) && scripts.IsPaid(step.Key))
                await context.InitiateFlow(new ShowTutorialFlow(step.Key));
    }

    // Most steps begin in the hub, with no other screen over it.
    bool IsItsScreenShown(FlowContext context, TutorialModel step) => step.Key switch
    {
        // All teams share this screen, so the team is checked too.
        CoreConstants.Tutorials.GATHER_TEAM => context.RootNavigator.TopmostRoute.Key == TeamScreen
            && TeamMenuWidget.GlobalKey.CurrentState?.TeamKey == CoreConstants.Teams.TUTORIAL_TEAM_4,
        CoreConstants.Tutorials.UPGRADES => context.RootNavigator.RouteCount == 1 && mainTabs is { AnyTabInTransition: false, SelectedTab.Key: CoreConstants.MainTabs.HEROES },
        _ => step.Placement != TutorialPlacement.Hub || context.RootNavigator.RouteCount == 1,
    };
}
