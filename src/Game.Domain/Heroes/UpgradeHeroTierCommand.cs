/*
 * Adds one tier unless the hero is unknown or at its highest tier, then carries the result into
 * the MaxHeroesTier property.
 */
using Velmora.GameProperties;

namespace Game.Domain.Heroes;

/// <summary>Raises a hero by one tier for nothing.</summary>
public readonly record struct UpgradeHeroTierCommand(string HeroGuid) : ICommand;

sealed class UpgradeHeroTierCommandHandler(HeroesModel heroes, GamePropertiesModel properties) : ICommandHandler<UpgradeHeroTierCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UpgradeHeroTierCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero) || hero.AtMaxTier)
            return;

        hero.Data.Tier.Value += 1;
        // The property never falls here: with 5 stored and a hero going from 2 to 3, it stays 5.
        var highest = Math.Max(properties.Get(GameProperties.Ints.MaxHeroesTier), hero.Tier);
        context.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.MaxHeroesTier, highest));
    }
}
