/*
 * Shows the SQUAD text in a continue dialog over the root navigator, and ends with the task of
 * that alert.
 */
using Game.UI.Widgets.Alerts;

namespace Game.UI.Flows.Heroes;

/// <summary>Ends when the player has closed it.</summary>
public readonly record struct OpenSquadInfoFlow : IFlow;

sealed class OpenSquadInfoFlowRunner : IFlowRunner<OpenSquadInfoFlow>
{
    public Task Execute(FlowContext context, OpenSquadInfoFlow flow) => context.RootNavigator.Alert(AlertDialogWidget.Continue("SQUAD"));
}
