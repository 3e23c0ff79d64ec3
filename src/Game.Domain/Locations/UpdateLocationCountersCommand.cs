using Engine.Hosting;
using Game.Domain.Units;

namespace Game.Domain.Locations;

/// <summary>An enemy has fallen.</summary>
public readonly record struct UpdateLocationCountersCommand(string UnitGuid) : ICommand;

sealed class UpdateLocationCountersCommandHandler(LocationsModel locations, AliveUnitsModel aliveUnits, UnitsModel units)
    : ICommandHandler<UpdateLocationCountersCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UpdateLocationCountersCommand command)
    {
        if (!aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
        {
            Log.Error($"Unit with guid {command.UnitGuid} not found!");
            return;
        }
        locations.Current?.CountKills(unit, 1);
        // Other enemies are marked as defeated when their body is removed, but the body of this boss never is.
        if (unit.RisesAgain && units.TryGet(unit.Key, out var boss))
            boss.MarkDefeated();
    }
}
