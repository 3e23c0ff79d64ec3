/*
 * Hands the skill key to the navigator as it is, and lasts as long as the navigator's task.
 */
namespace Game.UI.Flows.Heroes;

public readonly record struct OpenRaidBossSkillInfoFlow(string SkillKey) : IFlow;

sealed class OpenRaidBossSkillInfoFlowRunner : IFlowRunner<OpenRaidBossSkillInfoFlow>
{
    public Task Execute(FlowContext context, OpenRaidBossSkillInfoFlow flow) => context.RootNavigator.PushRaidBossSkillInfoAndWait(flow.SkillKey);
}
