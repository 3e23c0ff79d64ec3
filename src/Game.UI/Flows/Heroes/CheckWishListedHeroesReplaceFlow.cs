/*
 * Looks up the hero and the summon, lets WishPlaces answer the tap, and starts the exchange
 * animation only for a pair ready to change places.
 */
using Game.Domain.Heroes;
using Game.Domain.Summons;

namespace Game.UI.Flows.Heroes;

/// <summary>The player has tapped a hero on the screen of a summon's wish list.</summary>
public readonly record struct CheckWishListedHeroesReplaceFlow(string HeroGuid, string SummonKey) : IFlow;

sealed class CheckWishListedHeroesReplaceFlowRunner(HeroesModel heroes, SummonsModel summons) : IFlowRunner<CheckWishListedHeroesReplaceFlow>
{
    public Task Execute(FlowContext context, CheckWishListedHeroesReplaceFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroGuid, out var hero) || !summons.TryGet(flow.SummonKey, out var summon))
            return Task.CompletedTask;
        // False means that the tap needs no animation, as when a first hero was picked or a pick
        // taken back.
        return new WishPlaces(heroes, summon).Tap(context, hero) ? context.InitiateFlow(new ReplaceWishListedHeroesAnimationFlow(flow.SummonKey)) : Task.CompletedTask;
    }
}
