using Game.Domain.Units;

namespace Game.Domain.Locations;

/// <summary>An enemy whose fall was counted is up again, so it has to fall once more before the battle is won.</summary>
public readonly record struct TakeBackLocationKillCommand(string UnitGuid) : ICommand;

sealed class TakeBackLocationKillCommandHandler(LocationsModel locations, AliveUnitsModel aliveUnits)
    : ICommandHandler<TakeBackLocationKillCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, TakeBackLocationKillCommand command)
    {
        // A special order is about how often its boss falls.
        if (locations.Current is { IsSpecialOrder: false } location && aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
            location.CountKills(unit, -1);
    }
}
