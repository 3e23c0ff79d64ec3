namespace Game.UI.Flows.Items;

public readonly record struct OpenReRollMenuFlow(string ItemGuid) : IFlow;

sealed class OpenReRollMenuFlowRunner : IFlowRunner<OpenReRollMenuFlow>
{
    public Task Execute(FlowContext context, OpenReRollMenuFlow flow) => context.RootNavigator.PushItemReRollMenu(flow.ItemGuid);
}
