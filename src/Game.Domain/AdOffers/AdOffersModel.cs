/*
 * Holds the offers by key; the feature counts as unlocked once any one offer is.
 */
namespace Game.Domain.AdOffers;

public sealed class AdOffersModel(Lifetime lifetime, LookupCollection<AdOfferDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<AdOfferDef, AdOfferData, AdOfferModel>(lifetime, defs, gameData.AdOffers.Lookup)
{
    public bool IsFeatureUnlocked => TryFind(static offer => offer.IsUnlocked, out _);
}
