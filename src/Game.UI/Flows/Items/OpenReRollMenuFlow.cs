using Game.Domain.Stats;

namespace Game.UI.Flows.Items;

public readonly record struct OpenReRollMenuFlow(string ItemGuid) : IFlow;

sealed class OpenReRollMenuFlowRunner : IFlowRunner<OpenReRollMenuFlow>
{
    // A game that was cut off has left its locks.
    public Task Execute(FlowContext context, OpenReRollMenuFlow flow)
    {
        context.Execute(new UnlockAllStatsForDeleteCommand(flow.ItemGuid));
        return context.RootNavigator.PushItemReRollMenu(flow.ItemGuid);
    }
}
