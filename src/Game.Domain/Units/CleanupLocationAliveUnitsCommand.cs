/*
 * Empties the lookup of living enemies, one record at a time.
 */
namespace Game.Domain.Units;

/// <summary>Forgets the enemies of a battle.</summary>
public readonly record struct CleanupLocationAliveUnitsCommand : ICommand;

sealed class CleanupLocationAliveUnitsCommandHandler(GameData gameData) : ICommandHandler<CleanupLocationAliveUnitsCommand>
{
    public void Execute(CommandContext context, CleanupLocationAliveUnitsCommand command)
    {
        // Loops over a copy, because the body removes entries from the lookup itself.
        foreach (var unit in gameData.AliveUnits.Lookup.ToArray())
            gameData.AliveUnits.Lookup.Remove(unit);
    }
}
