/*
 * Passes the offer rows and the offers' data to the shared base handler, which does the work.
 */
namespace Game.Domain.AdOffers;

public readonly record struct InitialConfigureAdOffersCommand : ICommand;

sealed class InitialConfigureAdOffersCommandHandler(LookupCollection<AdOfferDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureAdOffersCommand, AdOfferDef, AdOfferData>(defs, gameData.AdOffers.Lookup);
