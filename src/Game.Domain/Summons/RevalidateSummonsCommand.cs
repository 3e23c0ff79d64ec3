using Game.Domain.Data;
using Game.Domain.Heroes;
using Velmora;

namespace Game.Domain.Summons;

/// Fits the wishes of the saved game to the tables of today.
public readonly record struct RevalidateSummonsCommand : ICommand;

sealed class RevalidateSummonsCommandHandler(SummonsModel summons, HeroesModel heroes) : ICommandHandler<RevalidateSummonsCommand>
{
    public void Execute(CommandContext context, RevalidateSummonsCommand command)
    {
        foreach (var summon in summons.Values)
        {
            summon.Data.WishSlots.Resize(summon.MaxSizeWishSlots, static slot => slot.Order);
            foreach (var slot in summon.Data.WishSlots.Lookup)
                if (slot.HeroGuid.Value is { } guid && !heroes.TryGetByGuid(guid, out _))
                    slot.HeroGuid.Value = null;
        }
    }
}
