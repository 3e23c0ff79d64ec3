using Game.Domain.Items;

namespace Game.UI.Flows.Items;

/// <summary>An item with which the choice begins can be named.</summary>
public readonly record struct OpenComparableItemsListMenuFlow(string SlotKey, string? ItemGuid = null) : IFlow;

sealed class OpenComparableItemsListMenuFlowRunner : IFlowRunner<OpenComparableItemsListMenuFlow>
{
    public Task Execute(FlowContext context, OpenComparableItemsListMenuFlow flow)
    {
        if (flow.ItemGuid != null)
            context.Execute(new MarkItemsToEquipCommand([flow.ItemGuid]));
        return context.RootNavigator.PushComparableItemsListMenu(flow.SlotKey);
    }
}
