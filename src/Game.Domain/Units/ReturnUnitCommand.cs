/*
 * Marks a living enemy's record as disposed, after noting on its kind that it has been defeated.
 * The record itself stays in the lookup here.
 */
using Engine.Hosting;

namespace Game.Domain.Units;

/// <summary>The body of an enemy has left the battle.</summary>
public readonly record struct ReturnUnitCommand(string UnitGuid) : ICommand;

sealed class ReturnUnitCommandHandler(AliveUnitsModel aliveUnits, UnitsModel units) : ICommandHandler<ReturnUnitCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ReturnUnitCommand command)
    {
        if (!aliveUnits.TryGetByGuid(command.UnitGuid, out var unit))
        {
            Log.Error($"Unit with guid {command.UnitGuid} not found!");
            return;
        }
        // A kind that can't be found skips only this note; the unit is still disposed.
        if (units.TryGet(unit.Key, out var kind))
            kind.MarkDefeated();
        unit.Data.IsDisposed.Value = true;
    }
}
