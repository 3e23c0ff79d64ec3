using Game.Domain.Heroes;
using Game.Domain.WishList;

namespace Game.UI.Flows;

/// <summary>Puts heroes who have nothing to do into free places of the squad, and on that occasion fills the wish list, which is the player's own after that.</summary>
public readonly record struct AutoEquipHeroesFlow : IFlow;

sealed class AutoEquipHeroesFlowRunner(SquadSlotsModel squadSlots, WishListSlotsModel wishListSlots) : IFlowRunner<AutoEquipHeroesFlow>
{
    public Task Execute(FlowContext context, AutoEquipHeroesFlow flow)
    {
        // Each command is a change that runs the updates again, so they must have something to do.
        if (!squadSlots.CanFillEmptySlots)
            return Task.CompletedTask;
        context.Execute(new FillEmptySquadSlotsCommand());
        if (wishListSlots.CanFillEmptySlots)
            context.Execute(new FillEmptyWishListSlotsCommand());
        return Task.CompletedTask;
    }
}
