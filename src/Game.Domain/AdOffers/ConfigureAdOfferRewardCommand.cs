/*
 * Replaces an offer's rewards according to its key: some keys draw one currency at random, some
 * copy the drops of the command, and the rest get an empty list, which keeps the offer inactive.
 * An unknown offer is ignored.
 */
using Game.Domain.Currencies;
using Velmora.DropSystem;

namespace Game.Domain.AdOffers;

/// <summary>Decides what an offer holds, before it is shown. Some offers draw a currency, the others hold the drops of the command.</summary>
public readonly record struct ConfigureAdOfferRewardCommand(string OfferKey, IReadOnlyCollection<Drop>? Drops = null) : ICommand;

sealed class ConfigureAdOfferRewardCommandHandler(AdOffersModel offers, CurrenciesModel currencies) : ICommandHandler<ConfigureAdOfferRewardCommand>
{
    public void Execute(CommandContext context, ConfigureAdOfferRewardCommand command)
    {
        if (offers.TryGet(command.OfferKey, out var offer))
            offer.Rewards = offer.Key switch
            {
                CoreConstants.AdOffers.RANDOM_CURRENCY or CoreConstants.AdOffers.SPECIAL_ORDERS_ATTEMPTS or CoreConstants.AdOffers.IN_APP_BOOSTERS =>
                    [DrawCurrency(offer)],
                CoreConstants.AdOffers.WIN_SCREEN or CoreConstants.AdOffers.TIME_REWARD => [.. command.Drops ?? []],
                _ => [],
            };
    }

    Drop DrawCurrency(AdOfferModel offer)
    {
        var unlocked = offer.OfferItems.Where(static item => item.IsUnlocked).ToArray();
        // With no item unlocked the reward falls back to bucks, in the amount of that currency's
        // Gpm, so a drawing offer still gets a drop.
        if (unlocked.Length == 0)
        {
            const string Bucks = CoreConstants.Currencies.BUCKS;
            return Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, Bucks, currencies.Get(Bucks).Gpm);
        }
        var item = RandomUtils.GetRandomElement(unlocked);
        // The amount is calculated at the draw, so the offer keeps it even if the formula later
        // gives another.
        return Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, item.CurrencyKey, item.CurrencyAmount);
    }
}
