/*
 * Passes the hero's guid to the navigator and lasts as long as the task that it returns.
 */
namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroConditionMenuFlow(string HeroGuid) : IFlow;

sealed class OpenHeroConditionMenuFlowRunner : IFlowRunner<OpenHeroConditionMenuFlow>
{
    public Task Execute(FlowContext context, OpenHeroConditionMenuFlow flow) => context.RootNavigator.OpenHeroConditionMenu(flow.HeroGuid);
}
