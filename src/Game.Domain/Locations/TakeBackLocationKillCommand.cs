using Game.Domain.Units;

namespace Game.Domain.Locations;

/// <summary>An enemy whose fall was counted is up again, and has to fall once more before the battle is won.</summary>
public readonly record struct TakeBackLocationKillCommand(string UnitGuid) : ICommand;

sealed class TakeBackLocationKillCommandHandler(LocationsModel locations, AliveUnitsModel aliveUnits)
    : ICommandHandler<TakeBackLocationKillCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, TakeBackLocationKillCommand command)
    {
        // A special order counts every fall of its boss, so none is taken back.
        if (locations.Current is { IsSpecialOrder: false } location && aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
            location.CountKills(unit, -1);
    }
}
