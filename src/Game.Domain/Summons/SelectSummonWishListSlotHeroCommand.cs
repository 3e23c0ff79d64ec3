using Game.Domain.Heroes;

namespace Game.Domain.Summons;

/// <summary>Puts a hero into a place of the wish list, instead of the one who was there. The hero's former place on the list becomes empty.</summary>
public readonly record struct SelectSummonWishListSlotHeroCommand(string HeroGuid, string SummonKey, int Order) : ICommand;

sealed class SelectSummonWishListSlotHeroCommandHandler(HeroesModel heroes, SummonsModel summons) : ICommandHandler<SelectSummonWishListSlotHeroCommand>
{
    public void Execute(CommandContext context, SelectSummonWishListSlotHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero) || !summons.TryGet(command.SummonKey, out var summon))
            return;
        if (summon.WishSlots.FirstOrDefault(slot => slot.Order == command.Order) is not { } chosen)
            return;

        foreach (var slot in summon.WishSlots)
            if (slot != chosen && slot.HeroGuid == hero.Guid)
                slot.SetHero(null);
        chosen.SetHero(hero.Guid);
    }
}
