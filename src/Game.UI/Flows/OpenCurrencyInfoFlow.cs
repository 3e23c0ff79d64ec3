/*
 * Pushes the popup about one currency, and returns the navigator's task for the caller to await.
 */
namespace Game.UI.Flows;

public readonly record struct OpenCurrencyInfoFlow(string CurrencyKey) : IFlow;

sealed class OpenCurrencyInfoFlowRunner : IFlowRunner<OpenCurrencyInfoFlow>
{
    public Task Execute(FlowContext context, OpenCurrencyInfoFlow flow) => context.RootNavigator.PushCurrencyInfoPopupAndWait(flow.CurrencyKey);
}
