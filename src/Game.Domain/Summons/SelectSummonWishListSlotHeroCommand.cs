using Game.Domain.Heroes;

namespace Game.Domain.Summons;

/// The player hopes for a hero. Whoever had the place before gives it up.
public readonly record struct SelectSummonWishListSlotHeroCommand(string HeroGuid, string SummonKey, int Order) : ICommand;

sealed class SelectSummonWishListSlotHeroCommandHandler(HeroesModel heroes, SummonsModel summons) : ICommandHandler<SelectSummonWishListSlotHeroCommand>
{
    public void Execute(CommandContext context, SelectSummonWishListSlotHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero) || !summons.TryGet(command.SummonKey, out var summon) || summon.HeroIsInWishList(hero.Guid))
            return;
        if (summon.WishSlots.FirstOrDefault(slot => slot.Order == command.Order) is not { } slot)
            return;
        if (slot.WishListSlot is { } shared)
            shared.Data.HeroGuid.Value = hero.Guid;
        slot.Data.HeroGuid.Value = hero.Guid;
    }
}
