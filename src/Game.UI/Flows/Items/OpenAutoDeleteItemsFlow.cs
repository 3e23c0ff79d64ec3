/*
 * Clears the delete marks first by sending the marked guids with a false flag, then pushes the
 * auto-delete menu, which shouldn't open on old marks.
 */
using Game.Domain.Items;

namespace Game.UI.Flows.Items;

public readonly record struct OpenAutoDeleteItemsFlow : IFlow;

sealed class OpenAutoDeleteItemsFlowRunner(ReceivedItemsModel items) : IFlowRunner<OpenAutoDeleteItemsFlow>
{
    public Task Execute(FlowContext context, OpenAutoDeleteItemsFlow flow)
    {
        context.Execute(new MarkItemsToDeleteCommand(items.GuidsMarkedToDelete, Flag: false));
        return context.RootNavigator.PushAutoDeleteItemsMenu();
    }
}
