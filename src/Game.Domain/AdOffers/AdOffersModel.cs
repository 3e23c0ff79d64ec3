using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.AdOffers;

public sealed class AdOffersModel(Lifetime lifetime, LookupCollection<AdOfferDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<AdOfferDef, AdOfferData, AdOfferModel>(lifetime, defs, gameData.AdOffers.Lookup)
{
    public new IReadOnlyList<AdOfferModel> Values => base.Values;

    public bool IsFeatureUnlocked => TryFind(static offer => offer.IsUnlocked, out _);
}
