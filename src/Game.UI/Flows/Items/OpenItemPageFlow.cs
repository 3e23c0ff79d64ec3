/*
 * Pushes the page of one item, found by the guid that the flow carries.
 */
namespace Game.UI.Flows.Items;

public readonly record struct OpenItemPageFlow(string ItemGuid) : IFlow;

sealed class OpenItemPageFlowRunner : IFlowRunner<OpenItemPageFlow>
{
    public Task Execute(FlowContext context, OpenItemPageFlow flow) => context.RootNavigator.PushItemPageMenu(flow.ItemGuid);
}
