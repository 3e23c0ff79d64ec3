/*
 * Pushes the menu of comparable items for the slot key in the flow, and returns the navigator's
 * task as its own.
 */
namespace Game.UI.Flows.Items;

public readonly record struct OpenComparableItemsListMenuFlow(string SlotKey) : IFlow;

sealed class OpenComparableItemsListMenuFlowRunner : IFlowRunner<OpenComparableItemsListMenuFlow>
{
    public Task Execute(FlowContext context, OpenComparableItemsListMenuFlow flow) => context.RootNavigator.PushComparableItemsListMenu(flow.SlotKey);
}
