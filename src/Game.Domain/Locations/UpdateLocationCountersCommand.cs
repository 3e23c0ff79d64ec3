using Engine.Hosting;
using Game.Domain.Units;

namespace Game.Domain.Locations;

/// An enemy has fallen.
public readonly record struct UpdateLocationCountersCommand(string UnitGuid) : ICommand;

sealed class UpdateLocationCountersCommandHandler(LocationsModel locations, AliveUnitsModel aliveUnits)
    : ICommandHandler<UpdateLocationCountersCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UpdateLocationCountersCommand command)
    {
        if (!aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
            Log.Error($"Unit with guid {command.UnitGuid} not found!");
        else
            locations.Current?.CountKills(unit, 1);
    }
}
