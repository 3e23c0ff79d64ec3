/*
 * Opens the upgrade menu for the item worn in a slot, and does nothing if the slot holds none.
 */
using Game.Domain.Items;

namespace Game.UI.Flows.Items;

public readonly record struct OpenItemUpgradeMenuFlow(string SlotKey) : IFlow;

sealed class OpenItemUpgradeMenuFlowRunner(ReceivedItemsModel items) : IFlowRunner<OpenItemUpgradeMenuFlow>
{
    public Task Execute(FlowContext context, OpenItemUpgradeMenuFlow flow)
    {
        if (!items.TryFind(flow.SlotKey, static (slot, item) => item.EquippedSlotKey == slot, out var item))
            return Task.CompletedTask;
        // Every stat goes back to a preview of one level before the menu is pushed, whatever was
        // previewed last time.
        foreach (var stat in item.Stats)
            stat.PreviewLvlIncrement = 1;
        return context.RootNavigator.PushItemUpgradeMenu(flow.SlotKey);
    }
}
