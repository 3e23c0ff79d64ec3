/*
 * Raises a hero's health up to the maximum and hands a share of the excess to
 * ApplyHeroForceFieldCommand. An unknown guid changes nothing.
 */
namespace Game.Domain.Heroes;

/// <summary>Heals a hero. A share of what is too much may become force field.</summary>
public readonly record struct ApplyHealToHeroCommand(string HeroGuid, BigDouble Amount) : ICommand;

sealed class ApplyHealToHeroCommandHandler(HeroesModel heroes) : ICommandHandler<ApplyHealToHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ApplyHealToHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero))
            return;

        var health = hero.CurrentHealth + command.Amount;
        var tooMuch = health - hero.MaxHealth;
        // The percent is used as a fraction: health 90 of 100, a heal of 30 and a percent of 0.5
        // leave 20 too much, of which 10 goes to the force field.
        if (tooMuch > 0 && hero.OverHealToForceFieldPercent > 0)
            context.Execute(new ApplyHeroForceFieldCommand(hero.Guid, tooMuch * hero.OverHealToForceFieldPercent));
        hero.CurrentHealth = BigDouble.Min(health, hero.MaxHealth);
    }
}
