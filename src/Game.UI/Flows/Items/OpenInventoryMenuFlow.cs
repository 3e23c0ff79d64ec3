/*
 * Pushes the inventory menu and allows the flow to be interrupted meanwhile.
 */
namespace Game.UI.Flows.Items;

public readonly record struct OpenInventoryMenuFlow : IFlow;

sealed class OpenInventoryMenuFlowRunner : IFlowRunner<OpenInventoryMenuFlow>
{
    public async Task Execute(FlowContext context, OpenInventoryMenuFlow flow)
    {
        // The await keeps the permission until the push has ended; returning the task directly
        // would dispose of it at once.
        using (context.AllowFlowInterruption(this))
            await context.RootNavigator.PushInventoryMenu();
    }
}
