namespace Game.UI.Flows.Hub;

/// Tells the player of every tab that has opened since he last looked.
public readonly record struct CheckMainTabUnlockShowFlow : IFlow;

sealed class CheckMainTabUnlockShowFlowRunner : IFlowRunner<CheckMainTabUnlockShowFlow>
{
    public Task Execute(FlowContext context, CheckMainTabUnlockShowFlow flow) => Task.CompletedTask;
}
