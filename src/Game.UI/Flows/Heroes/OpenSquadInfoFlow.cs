using Game.UI.Widgets.Alerts;

namespace Game.UI.Flows.Heroes;

/// Ends when the player has closed it.
public readonly record struct OpenSquadInfoFlow : IFlow;

sealed class OpenSquadInfoFlowRunner : IFlowRunner<OpenSquadInfoFlow>
{
    public Task Execute(FlowContext context, OpenSquadInfoFlow flow) => context.RootNavigator.Alert(AlertDialogWidget.Continue("SQUAD"));
}
