/*
 * Looks up the summon and leaves the exchange to a WishPlaces made for this one run, so nothing is
 * kept between runs; an unknown summon key ends the flow at once.
 */
using Game.Domain.Heroes;
using Game.Domain.Summons;

namespace Game.UI.Flows.Heroes;

/// <summary>The two picked heroes of a wish list's screen change places.</summary>
public readonly record struct ReplaceWishListedHeroesAnimationFlow(string SummonKey) : IFlow;

sealed class ReplaceWishListedHeroesAnimationFlowRunner(HeroesModel heroes, SummonsModel summons) : IFlowRunner<ReplaceWishListedHeroesAnimationFlow>
{
    public Task Execute(FlowContext context, ReplaceWishListedHeroesAnimationFlow flow) =>
        summons.TryGet(flow.SummonKey, out var summon) ? new WishPlaces(heroes, summon).Exchange(context) : Task.CompletedTask;
}
