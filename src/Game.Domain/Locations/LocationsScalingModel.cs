using Game.Domain.Boosts;
using Game.Domain.Units;
using Velmora.ExpressionParser;

namespace Game.Domain.Locations;

/// <summary>How each location makes its enemies grow.</summary>
public sealed class LocationsScalingModel : KeyedSingleInstanceModel<LocationDef, LocationData, LocationScalingModel>
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly UnitsModel units;

    readonly GameData gameData;
    LifetimeController? visit;

    public LocationsScalingModel(
        Lifetime lifetime, LookupCollection<LocationDef> defs, GameData gameData, AppSharedNumberFormulaContext formulas)
        : base(lifetime, defs, gameData.Locations.Lookup)
    {
        this.gameData = gameData;
        formulas.RegisterVariable("location_unit_health", () => LocationUnitHealth);
    }

    /// <summary>The scaling of the location where the player is, or was last.</summary>
    public LocationScalingModel? Current => locations.Current is { } location ? Get(location.Key) : null;

    /// <summary>The health of the present enemies, as a multiple of what their tables say.</summary>
    public BigDouble LocationUnitHealth => Current?.UnitHealthMultiplier ?? 0;

    public override void Initialize()
    {
        base.Initialize();
        BoostUnits();
        Lifetime.Bracket(() => gameData.CurrentLocation.SelfChanged += BoostUnits, () => gameData.CurrentLocation.SelfChanged -= BoostUnits);
    }

    // Only the boosts of one location are there at a time. Those of all locations on all kinds of enemies would be tens of thousands.
    void BoostUnits()
    {
        visit?.Dispose();
        visit = Lifetime.CreateNested();
        if (gameData.CurrentLocation.Value is { } key && TryGet(key, out var scaling))
            units.RegisterBoostForAll(visit.Lifetime, scaling.UnitStatsTemplate.upgrades, scaling.Ctx, BoostInfos.LocationScaling);
    }
}
