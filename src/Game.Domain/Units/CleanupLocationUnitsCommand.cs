namespace Game.Domain.Units;

/// <summary>Sets the counts of all groups of enemies back to zero for the next battle.</summary>
public readonly record struct CleanupLocationUnitsCommand : ICommand;

sealed class CleanupLocationUnitsCommandHandler(UnitSpawnsModel spawns) : ICommandHandler<CleanupLocationUnitsCommand>
{
    public void Execute(CommandContext context, CleanupLocationUnitsCommand command)
    {
        foreach (var spawn in spawns.Values)
            spawn.SessionSpawnCount = 0;
    }
}
