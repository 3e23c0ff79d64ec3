namespace Game.Domain.Heroes;

/// <summary>Gets a hero up again, with a share of the full health.</summary>
public readonly record struct ReviveHeroCommand(string HeroGuid, BigDouble HealthRation) : ICommand;

sealed class ReviveHeroCommandHandler(HeroesModel heroes) : ICommandHandler<ReviveHeroCommand>
{
    public void Execute(CommandContext context, ReviveHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero))
            return;

        hero.CurrentHealth = hero.MaxHealth * BigDouble.Min(command.HealthRation, 1);
        hero.AllowDeathTransition = false;
    }
}
