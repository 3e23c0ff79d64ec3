namespace Game.Domain.Heroes;

/// <summary>The battle is over for everyone.</summary>
public readonly record struct CleanupLocationHeroesCommand : ICommand;

sealed class CleanupLocationHeroesCommandHandler(HeroesModel heroes) : ICommandHandler<CleanupLocationHeroesCommand>
{
    public void Execute(CommandContext context, CleanupLocationHeroesCommand command)
    {
        foreach (var hero in heroes.Values)
            hero.LeaveBattle();
    }
}
