/*
 * Adds to the saved force field and caps the sum at the hero's maximum health; an unknown guid is
 * ignored.
 */
namespace Game.Domain.Heroes;

/// <summary>Strengthens a hero's force field, up to the hero's maximum health.</summary>
public readonly record struct ApplyHeroForceFieldCommand(string HeroGuid, BigDouble Amount) : ICommand;

sealed class ApplyHeroForceFieldCommandHandler(HeroesModel heroes) : ICommandHandler<ApplyHeroForceFieldCommand>
{
    public void Execute(CommandContext context, ApplyHeroForceFieldCommand command)
    {
        // With a field of 80, an amount of 50 and a maximum of 100 the result is 100, and the
        // other 30 is lost.
        if (heroes.TryGetByGuid(command.HeroGuid, out var hero))
            hero.Data.CurrentForceField.Value = BigDouble.Min(hero.CurrentForceField + command.Amount, hero.MaxHealth);
    }
}
