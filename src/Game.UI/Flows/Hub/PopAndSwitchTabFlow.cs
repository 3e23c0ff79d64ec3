namespace Game.UI.Flows.Hub;

/// <summary>Closes whatever lies over the hub and fades over to a tab.</summary>
public readonly record struct PopAndSwitchTabFlow(string MainTabKey) : IFlow;

sealed class PopAndSwitchTabFlowRunner : IFlowRunner<PopAndSwitchTabFlow>
{
    public Task Execute(FlowContext context, PopAndSwitchTabFlow flow)
    {
        context.RootNavigator.PopToBottom();
        return context.InitiateFlow(new SwitchTabFlow(flow.MainTabKey));
    }
}
