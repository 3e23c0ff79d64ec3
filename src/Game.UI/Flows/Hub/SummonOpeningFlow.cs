namespace Game.UI.Flows.Hub;

/// Opens all packs that the player has bought, up to ten at a time.
public readonly record struct SummonOpeningFlow : IFlow;

sealed class SummonOpeningFlowRunner : IFlowRunner<SummonOpeningFlow>
{
    public Task Execute(FlowContext context, SummonOpeningFlow flow) => Task.CompletedTask;
}
