using Game.Domain.Items;

namespace Game.UI.Flows.Revalidation;

/// <summary>Removes items with stats that the tables no longer have, and takes off those whose slot is gone.</summary>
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
