namespace Game.UI.Flows.Heroes;

/// <summary>Ends as soon as the news is on the screen.</summary>
public readonly record struct OpenSkillInfoFlow(string SkillGuid, bool IsUpgrade, bool IsBurstUnlock) : IFlow;

sealed class OpenSkillInfoFlowRunner : IFlowRunner<OpenSkillInfoFlow>
{
    public Task Execute(FlowContext context, OpenSkillInfoFlow flow) => context.RootNavigator.PushSkillInfoAndWait(flow.SkillGuid, flow.IsUpgrade, flow.IsBurstUnlock);
}
