/*
 * Gives each summon as many wish slots as its row now asks for, then lets the slots that remain
 * drop heroes who are no longer found.
 */
using Game.Domain.Heroes;

namespace Game.Domain.Summons;

/// <summary>Fits the wishes of the saved game to the tables of today.</summary>
public readonly record struct RevalidateSummonsCommand : ICommand;

sealed class RevalidateSummonsCommandHandler(SummonsModel summons, HeroesModel heroes, GameData gameData)
    : ICommandHandler<RevalidateSummonsCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, RevalidateSummonsCommand command)
    {
        foreach (var summon in summons.Values)
        {
            summon.Data.WishSlots.Resize(summon.MaxSizeWishSlots, static slot => slot.Order);
            summon.Data.WishSlots.Lookup.Select(static slot => slot.HeroGuid).LetGoOfLost(heroes);
        }
        // The shared wish list belongs to no single summon, so once is enough; empty summon slots
        // show its heroes.
        gameData.WishListSlots.Lookup.Select(static slot => slot.HeroGuid).LetGoOfLost(heroes);
    }
}
