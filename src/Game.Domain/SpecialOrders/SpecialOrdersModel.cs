using Game.Domain.Tutorials;

namespace Game.Domain.SpecialOrders;

public sealed class SpecialOrdersModel(Lifetime lifetime, LookupCollection<SpecialOrderDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<SpecialOrderDef, SpecialOrderData, SpecialOrderModel>(lifetime, defs, gameData.SpecialOrders.SpecialOrderByKey)
{
    [Inject] readonly TutorialsModel tutorials;

    /// The order that is being fought, or was last.
    public SpecialOrderModel? Current =>
        TryFind(gameData.CurrentLocation.Value, static (location, order) => order.LocationKey == location, out var current) ? current : null;

    public bool IsFeatureUnlocked => tutorials.SpecialOrders.IsCompletedOrActive;
}
