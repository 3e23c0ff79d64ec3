using Engine.Hosting;
using Game.Domain.SpecialOrders;
using Game.Domain.Units;

namespace Game.Domain.Locations;

/// <summary>Chooses the enemy that comes next, and counts it.</summary>
public readonly record struct SelectUnitCommand(string LocationKey) : ICommand<string?>;

sealed class SelectUnitCommandHandler(LocationsModel locations, UnitsModel units, UnitSpawnsModel spawns, SpecialOrdersModel specialOrders)
    : ICommandHandler<SelectUnitCommand, string?>, INonLoggedCommandHandler
{
    readonly List<string> anytime = [];

    public string? Execute(CommandContext context, SelectUnitCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
        {
            Log.Error($"No location with key {command.LocationKey}");
            return null;
        }

        if (!units.TryGet(SelectUnit(context, location), out var unit))
            unit = FindStandIn(location);
        if (spawns.TryGet(unit.Spawn, out var spawn))
        {
            spawn.SessionSpawnCount++;
            spawn.Data.GlobalSpawnCount.Value++;
        }
        if (!unit.IsConjured && !unit.IsChild)
            Count(location, unit);
        return unit.Key;
    }

    // The tables may lack even the usual replacement for a missing kind. Then another soldier comes, if possible one who belongs to the location.
    UnitModel FindStandIn(LocationModel location) =>
        units.Values
            .Where(static kind => kind is { IsBoss: false, IsFlying: false, IsChild: false, IsConjured: false, Def.isCivilian: false, WeaponKey: not null })
            .MaxBy(kind => location.Def.spawns.ContainsKey(kind.Key) || location.Def.spawns.ContainsKey(kind.Spawn))
        ?? throw new InvalidOperationException("There is no kind of soldier");

    void Count(LocationModel location, UnitModel unit)
    {
        location.CurrentSpawnCount += location.GetWeight(unit.DangerType);
        if (!location.IsTower || location.CurrentSpawnCount < location.MaxSpawnCount)
            return;
        // A tower starts its list of enemies again, and the counts of the groups too. Otherwise only groups without a limit would be left after a while.
        location.CurrentSpawnCount = 0;
        foreach (var group in spawns.Values)
            group.SessionSpawnCount = 0;
    }

    string SelectUnit(CommandContext context, LocationModel location) =>
        location.IsSpecialOrder
            ? specialOrders.Current?.BossKey ?? CoreConstants.Units.DESERT_UNIT
            : context.Execute(new SelectUnitFromSpawnCommand(SelectSpawn(location)), "");

    // A group with an order number comes exactly as that enemy, all others at any time.
    string SelectSpawn(LocationModel location)
    {
        anytime.Clear();
        foreach (var (key, order) in location.Def.spawns)
            if (CanBeSpawned(key))
            {
                if (order == 0)
                    anytime.Add(key);
                else if (order == location.CurrentSpawnCount)
                    return key;
            }

        if (anytime.Count > 0)
            return anytime[RandomUtils.Source.Next(anytime.Count)];
        Log.Error("No appropriate unit found");
        return CoreConstants.Units.DESERT_UNIT;
    }

    bool CanBeSpawned(string key) => !spawns.TryGet(key, out var spawn) || spawn.CanBeSpawned;
}
