/*
 * Adds the repair to the barricade's saved health, capped at the barricade's own maximum and not
 * the hero's; an unknown guid is ignored.
 */
namespace Game.Domain.Heroes;

/// <summary>Mends a hero's barricade, also one that has fallen.</summary>
public readonly record struct ApplyRepairToHeroCommand(string HeroGuid, BigDouble RepairAmount) : ICommand;

sealed class ApplyRepairToHeroCommandHandler(HeroesModel heroes) : ICommandHandler<ApplyRepairToHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ApplyRepairToHeroCommand command)
    {
        // With a maximum of 100, a repair of 30 lifts 0 to 30, and 90 only to 100.
        if (heroes.TryGetByGuid(command.HeroGuid, out var hero))
            hero.Data.BarricadeCurrentHealth.Value = BigDouble.Min(hero.BarricadeCurrentHealth + command.RepairAmount, hero.BarricadeMaxHealth);
    }
}
