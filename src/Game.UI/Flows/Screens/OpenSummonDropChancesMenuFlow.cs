/*
 * Pushes the menu of summon drop chances on the root navigator, and ends with the navigator's
 * task.
 */
namespace Game.UI.Flows.Screens;

public readonly record struct OpenSummonDropChancesMenuFlow : IFlow;

sealed class OpenSummonDropChancesMenuFlowRunner : IFlowRunner<OpenSummonDropChancesMenuFlow>
{
    public Task Execute(FlowContext context, OpenSummonDropChancesMenuFlow flow) => context.RootNavigator.PushSummonDropChancesMenu();
}
