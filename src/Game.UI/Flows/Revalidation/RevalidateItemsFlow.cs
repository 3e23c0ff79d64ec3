using Game.Domain.Items;

namespace Game.UI.Flows.Revalidation;

/// <summary>Removes stats that the tables no longer have from items, and takes off items whose slot is gone.</summary>
public readonly record struct RevalidateItemsFlow : IFlow;

sealed class RevalidateItemsFlowRunner : IFlowRunner<RevalidateItemsFlow>
{
    public Task Execute(FlowContext context, RevalidateItemsFlow flow)
    {
        context.Execute(new RevalidateItemsStatsCommand());
        context.Execute(new RevalidateItemsSlotsCommand());
        return Task.CompletedTask;
    }
}
