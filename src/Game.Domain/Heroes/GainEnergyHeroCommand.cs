using Velmora;
using Velmora.Numerics;

namespace Game.Domain.Heroes;

/// Charges a hero's ability. The whole charge is 1.
public readonly record struct GainEnergyHeroCommand(string Guid, BigDouble GainValue) : ICommand;

sealed class GainEnergyHeroCommandHandler(HeroesModel heroes) : ICommandHandler<GainEnergyHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, GainEnergyHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.Guid, out var hero) || hero.IsAbilityCharged)
            return;

        hero.Data.CurrentEnergy.Value = BigDouble.Min(hero.Energy + command.GainValue, 1);
        if (hero.IsAbilityCharged)
            hero.AbilityReadyCounter = heroes.AbilityReadyCounter + 1;
    }
}
