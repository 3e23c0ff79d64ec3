namespace Game.UI.Flows.Hub;

/// Closes whatever lies over the hub and fades over to a tab.
public readonly record struct PopAndSwitchTabFlow(string MainTabKey) : IFlow;

sealed class PopAndSwitchTabFlowRunner : IFlowRunner<PopAndSwitchTabFlow>
{
    public Task Execute(FlowContext context, PopAndSwitchTabFlow flow)
    {
        context.RootNavigator.PopToBottom();
        return context.InitiateFlow(new SwitchTabFlow(flow.MainTabKey));
    }
}
