namespace Game.UI.Flows.Hub;

/// What the hub catches up on in every update.
public readonly record struct AppUpdateHubFlow : IFlow;

sealed class AppUpdateHubFlowRunner : IFlowRunner<AppUpdateHubFlow>
{
    public async Task Execute(FlowContext context, AppUpdateHubFlow flow)
    {
        await context.InitiateFlow(new DropOpeningFlow());
        await context.InitiateFlow(new EncounterNextMissionFlow());
    }
}
