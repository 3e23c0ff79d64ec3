using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.SpecialOrders;

public sealed class SpecialOrdersModel : KeyedSingleInstanceModel<SpecialOrderDef, SpecialOrderData, SpecialOrderModel>
{
    [Inject] readonly TutorialsModel tutorials;

    readonly GameData gameData;
    readonly Computed<int?> secondsToRefresh;

    public SpecialOrdersModel(
        Lifetime lifetime, LookupCollection<SpecialOrderDef> defs, LookupCollection<UnitDef> unitDefs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, FindUsable(defs, unitDefs), gameData.SpecialOrders.SpecialOrderByKey)
    {
        this.gameData = gameData;
        secondsToRefresh = new(lifetime, () => Values.Count > 0 ? (int)Values[0].RefreshCooldown.TotalSeconds : null);
        formulas.RegisterVariable("special_order_waits", () => IsFeatureUnlocked && TryFind(static order => order.CanBeFought, out _) ? 1 : 0);
    }

    /// <summary>The order that is being fought, or was last.</summary>
    public SpecialOrderModel? Current =>
        TryFind(gameData.CurrentLocation.Value, static (location, order) => order.LocationKey == location, out var current) ? current : null;

    /// <summary>How long the player still has these orders. It changes once a second, where the orders' own cooldown does so in every frame.</summary>
    public int? SecondsToRefresh => secondsToRefresh.Value;

    public bool IsFeatureUnlocked => tutorials.SpecialOrders.IsCompletedOrActive;

    // An order whose boss is missing is left out, so that nobody pays for an empty fight.
    static LookupCollection<SpecialOrderDef> FindUsable(LookupCollection<SpecialOrderDef> defs, LookupCollection<UnitDef> unitDefs) =>
        defs.Only(def => NeededRow.IsKnown($"The special order '{def.key}'", def.bossKey, unitDefs));
}
