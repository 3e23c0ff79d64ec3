/*
 * Pushes the passive income menu on the root navigator and returns the navigator's task.
 */
namespace Game.UI.Flows.Screens;

public readonly record struct OpenPassiveIncomeMenuFlow : IFlow;

sealed class OpenPassiveIncomeMenuFlowRunner : IFlowRunner<OpenPassiveIncomeMenuFlow>
{
    public Task Execute(FlowContext context, OpenPassiveIncomeMenuFlow flow) => context.RootNavigator.PushPassiveIncomeMenu();
}
