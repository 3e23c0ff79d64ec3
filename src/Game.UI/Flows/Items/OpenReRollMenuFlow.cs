using Game.Domain.Stats;

namespace Game.UI.Flows.Items;

public readonly record struct OpenReRollMenuFlow(string ItemGuid) : IFlow;

sealed class OpenReRollMenuFlowRunner : IFlowRunner<OpenReRollMenuFlow>
{
    // If the game was closed while this menu was open, the locks of that time are still there.
    public Task Execute(FlowContext context, OpenReRollMenuFlow flow)
    {
        context.Execute(new UnlockAllStatsForDeleteCommand(flow.ItemGuid));
        return context.RootNavigator.PushItemReRollMenu(flow.ItemGuid);
    }
}
