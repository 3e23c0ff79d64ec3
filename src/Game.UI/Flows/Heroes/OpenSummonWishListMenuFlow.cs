/*
 * Opens the wish list screen for a summon key, which goes to the navigator without a lookup here.
 */
namespace Game.UI.Flows.Heroes;

public readonly record struct OpenSummonWishListMenuFlow(string SummonKey) : IFlow;

sealed class OpenSummonWishListMenuFlowRunner : IFlowRunner<OpenSummonWishListMenuFlow>
{
    public Task Execute(FlowContext context, OpenSummonWishListMenuFlow flow) => context.RootNavigator.PushSummonWishListMenu(flow.SummonKey);
}
