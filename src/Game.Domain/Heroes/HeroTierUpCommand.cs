/*
 * Turns a request for the next tier into a payment and an UpgradeHeroTierCommand, both only when
 * FuseAvailability is Available. An unknown guid ends it silently; a maxed-out hero or a shortage
 * is logged and nothing is paid.
 */
using Engine.Hosting;
using Game.Domain.Currencies;

namespace Game.Domain.Heroes;

/// <summary>Pays for a hero's next tier.</summary>
public readonly record struct HeroTierUpCommand(string HeroGuid) : ICommand;

sealed class HeroTierUpCommandHandler(HeroesModel heroes, CurrenciesModel currencies) : ICommandHandler<HeroTierUpCommand>
{
    public void Execute(CommandContext context, HeroTierUpCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero))
            return;

        switch (hero.FuseAvailability.Type)
        {
            case HeroFuseAvailabilityType.MaxedOut:
                Log.Error("At max tier");
                break;
            case HeroFuseAvailabilityType.NotEnoughCurrency:
                Log.Error("Not enough currency");
                break;
            case HeroFuseAvailabilityType.Available:
                // Paying comes before the upgrade because TierUpPrice follows the present tier:
                // once that has risen, it gives the price of the step after.
                currencies.Pay(hero.TierUpPrice, hero.Data.CurrencySpentOnTierUp);
                context.Execute(new UpgradeHeroTierCommand(hero.Guid));
                break;
        }
    }
}
