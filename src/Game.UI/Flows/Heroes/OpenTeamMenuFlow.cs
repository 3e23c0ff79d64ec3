namespace Game.UI.Flows.Heroes;

/// <summary>With a way to start, the screen has a button for it.</summary>
public readonly record struct OpenTeamMenuFlow(string TeamKey, Action? OnStart = null) : IFlow;

sealed class OpenTeamMenuFlowRunner : IFlowRunner<OpenTeamMenuFlow>
{
    public Task Execute(FlowContext context, OpenTeamMenuFlow flow) => context.RootNavigator.PushTeamScreenMenu(flow.TeamKey, flow.OnStart);
}
