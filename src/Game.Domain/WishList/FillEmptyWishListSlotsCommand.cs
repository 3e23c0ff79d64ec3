using Game.Domain.Summons;

namespace Game.Domain.WishList;

/// <summary>Wishes for the next heroes where the player has not wished for any. It is worth running only while <see cref="WishListSlotsModel.CanFillEmptySlots"/>.</summary>
public readonly record struct FillEmptyWishListSlotsCommand : ICommand;

sealed class FillEmptyWishListSlotsCommandHandler(WishListSlotsModel wishList) : ICommandHandler<FillEmptyWishListSlotsCommand>
{
    public void Execute(CommandContext context, FillEmptyWishListSlotsCommand command)
    {
        var summon = wishList.Summon;
        var empty = summon.WishSlots.Where(static slot => !slot.IsOccupied).ToArray();
        foreach (var (hero, slot) in wishList.FindFreeHeroes().ToArray().Zip(empty))
            context.Execute(new SelectSummonWishListSlotHeroCommand(hero.Guid, summon.Key, slot.Order));
    }
}
