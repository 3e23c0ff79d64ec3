using Engine.Hosting;
using Game.Domain.Locations;

namespace Game.Domain.Units;

/// <summary>Makes the record of an enemy and of all units that ride on it, and answers with its guid. Root is its own place on its parent, if it has one.</summary>
public readonly record struct SpawnUnitCommand(string UnitKey, string? Root) : ICommand<string?>;

sealed class SpawnUnitCommandHandler(LocationsModel locations, UnitsModel units, GameData gameData)
    : ICommandHandler<SpawnUnitCommand, string?>, INonLoggedCommandHandler
{
    public string? Execute(CommandContext context, SpawnUnitCommand command)
    {
        if (!units.TryGet(command.UnitKey, out var kind))
        {
            Log.Info($"Unknown unit: {command.UnitKey}");
            return null;
        }

        var location = locations.Current;
        var unit = gameData.AliveUnits.Lookup.Create($"{location?.Key}_{kind.Key}_{location?.CurrentSpawnCount}_{Guid.NewGuid()}");
        unit.Key.Value = kind.Key;
        unit.Root.Value = command.Root;
        foreach (var (root, childKey) in kind.Def.childUnits)
            if (context.Execute(new SpawnUnitCommand(childKey, root), default(string)) is { } child)
                unit.ChildGuids.Add(child);
        return unit.Guid;
    }
}
