/*
 * Calls LeaveBattle on each hero in the model, whether in the session team or not, which refills
 * them and clears their battle totals.
 */
namespace Game.Domain.Heroes;

/// <summary>Resets all heroes after a battle.</summary>
public readonly record struct CleanupLocationHeroesCommand : ICommand;

sealed class CleanupLocationHeroesCommandHandler(HeroesModel heroes) : ICommandHandler<CleanupLocationHeroesCommand>
{
    public void Execute(CommandContext context, CleanupLocationHeroesCommand command)
    {
        foreach (var hero in heroes.Values)
            hero.LeaveBattle();
    }
}
