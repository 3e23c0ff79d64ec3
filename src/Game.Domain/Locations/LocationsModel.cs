using Engine.Hosting;
using Velmora.ExpressionParser;

namespace Game.Domain.Locations;

public sealed class LocationsModel : KeyedSingleInstanceModel<LocationDef, LocationData, LocationModel>
{
    readonly Computed<LocationModel?> current;
    readonly Atom<BigDouble> locationTime = new(0);

    public LocationsModel(Lifetime lifetime, LookupCollection<LocationDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Locations.Lookup)
    {
        current = new(lifetime, () => FindCurrent(gameData.CurrentLocation.Value));
        ProcessEach(lifetime, location => formulas.RegisterVariable($"{location.Key}_is_defeated", () => location.DefeatedOnce ? 1 : 0));
    }

    /// <summary>Where the player is, or was last. Before the first mission it is the first location.</summary>
    public LocationModel? Current => current.Value;

    /// <summary>The seconds since the battle began.</summary>
    public BigDouble LocationTime
    {
        get => locationTime.Value;
        set => locationTime.Value = value;
    }

    // A new version of the game may have lost the location that an old one saved.
    LocationModel? FindCurrent(string? key)
    {
        if (key != null && TryGet(key, out var location))
            return location;
        if (key != null)
            Log.Error($"The saved location '{key}' does not exist");
        return Values.FirstOrDefault();
    }
}
