/*
 * Opens the screen of a burst, or ends at once when the key is unknown.
 */
using Game.Domain.Bursts;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenBurstMenuFlow(string BurstKey) : IFlow;

sealed class OpenBurstMenuFlowRunner(BurstsModel bursts) : IFlowRunner<OpenBurstMenuFlow>
{
    public Task Execute(FlowContext context, OpenBurstMenuFlow flow)
    {
        if (!bursts.TryGet(flow.BurstKey, out var burst))
            return Task.CompletedTask;
        // Set at every opening, so no increment from an earlier visit remains.
        burst.PreviewLvlIncrement = 1;
        return context.RootNavigator.PushBurstMenu(flow.BurstKey);
    }
}
