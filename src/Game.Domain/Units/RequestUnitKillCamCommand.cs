/*
 * Flags one living enemy for the kill camera; the flag stays until FinishUnitKillCamRequestCommand
 * clears it.
 */
namespace Game.Domain.Units;

/// <summary>The camera follows a shot to an enemy.</summary>
public readonly record struct RequestUnitKillCamCommand(string UnitGuid) : ICommand;

sealed class RequestUnitKillCamCommandHandler(AliveUnitsModel aliveUnits) : ICommandHandler<RequestUnitKillCamCommand>
{
    public void Execute(CommandContext context, RequestUnitKillCamCommand command)
    {
        // An unknown guid is ignored without a log entry.
        if (aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
            unit.Data.KillCamRequested.Value = true;
    }
}
