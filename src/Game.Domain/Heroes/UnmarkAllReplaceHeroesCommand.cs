namespace Game.Domain.Heroes;

/// <summary>Ends the choice of whom to replace, in the team and on the wish list.</summary>
public readonly record struct UnmarkAllReplaceHeroesCommand : ICommand;

sealed class UnmarkAllReplaceHeroesCommandHandler(HeroesModel heroes) : ICommandHandler<UnmarkAllReplaceHeroesCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UnmarkAllReplaceHeroesCommand command)
    {
        foreach (var hero in heroes.Values)
        {
            hero.IsTeamReplaceMarked = false;
            hero.IsWishListReplaceMarked = false;
        }
    }
}
