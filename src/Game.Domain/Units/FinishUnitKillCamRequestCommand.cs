/*
 * Ends the kill camera by clearing the flag that RequestUnitKillCamCommand sets.
 */
namespace Game.Domain.Units;

/// <summary>The camera has finished following the shot.</summary>
public readonly record struct FinishUnitKillCamRequestCommand : ICommand;

sealed class FinishUnitKillCamCommandHandler(AliveUnitsModel aliveUnits) : ICommandHandler<FinishUnitKillCamRequestCommand>
{
    public void Execute(CommandContext context, FinishUnitKillCamRequestCommand command)
    {
        // The command carries no guid, so the request is cleared on whichever units have one.
        foreach (var unit in aliveUnits.Values)
            if (unit.KillCamRequested)
                unit.Data.KillCamRequested.Value = false;
    }
}
