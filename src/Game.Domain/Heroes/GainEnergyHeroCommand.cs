namespace Game.Domain.Heroes;

/// <summary>Charges a hero's ability. The whole charge is 1.</summary>
public readonly record struct GainEnergyHeroCommand(string Guid, BigDouble GainValue) : ICommand;

sealed class GainEnergyHeroCommandHandler(HeroesModel heroes) : ICommandHandler<GainEnergyHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, GainEnergyHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.Guid, out var hero) || hero.IsAbilityCharged)
            return;

        // Full energy is rounded to exactly 1, because the bars light up only then.
        var energy = hero.Energy + command.GainValue;
        hero.Data.CurrentEnergy.Value = energy >= 1 ? 1 : energy;
        if (hero.IsAbilityCharged)
            hero.AbilityReadyCounter = heroes.AbilityReadyCounter + 1;
    }
}
