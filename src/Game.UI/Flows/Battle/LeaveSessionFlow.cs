using Game.Domain.Gameplay;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.UI.Widgets.Alerts;

namespace Game.UI.Flows.Battle;

/// <summary>Asks whether to give up the paused battle. Leaving counts neither as a victory nor as a defeat.</summary>
public readonly record struct LeaveSessionFlow : IFlow;

sealed class LeaveSessionFlowRunner(LocationsModel locations) : IFlowRunner<LeaveSessionFlow>
{
    public async Task Execute(FlowContext context, LeaveSessionFlow flow)
    {
        if (!await context.RootNavigator.Alert(AlertDialogWidget.YesNo("LEAVE_SESSION")))
            return;

        context.Execute(new UnpauseCommand());
        context.Execute(new RequestEnterHubCommand(locations.Current?.HubTab));
    }
}
