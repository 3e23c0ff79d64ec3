/*
 * Empties the rewards, which makes the offer inactive, and starts the wait for its return with the
 * row's whole cooldown. ShowTimedAdOfferCommand sets the two timers the other way round.
 */
namespace Game.Domain.AdOffers;

/// <summary>An offer goes, taken or not.</summary>
public readonly record struct HideTimedAdOfferCommand(string OfferKey) : ICommand;

sealed class HideTimedAdOfferCommandHandler(AdOffersModel offers) : ICommandHandler<HideTimedAdOfferCommand>
{
    public void Execute(CommandContext context, HideTimedAdOfferCommand command)
    {
        if (!offers.TryGet(command.OfferKey, out var offer))
            return;
        offer.Rewards = [];
        offer.ShowTimer = 0;
        offer.HideTimer = offer.Def.cooldownTimeSeconds;
    }
}
