using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.SpecialOrders;

public sealed class SpecialOrdersModel : KeyedSingleInstanceModel<SpecialOrderDef, SpecialOrderData, SpecialOrderModel>
{
    [Inject] readonly TutorialsModel tutorials;

    readonly GameData gameData;

    public SpecialOrdersModel(Lifetime lifetime, LookupCollection<SpecialOrderDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.SpecialOrders.SpecialOrderByKey)
    {
        this.gameData = gameData;
        formulas.RegisterVariable("special_order_waits", () => IsFeatureUnlocked && TryFind(static order => order.CanBeFought, out _) ? 1 : 0);
    }

    /// The order that is being fought, or was last.
    public SpecialOrderModel? Current =>
        TryFind(gameData.CurrentLocation.Value, static (location, order) => order.LocationKey == location, out var current) ? current : null;

    public bool IsFeatureUnlocked => tutorials.SpecialOrders.IsCompletedOrActive;
}
