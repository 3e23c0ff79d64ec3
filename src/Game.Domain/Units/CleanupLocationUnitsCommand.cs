namespace Game.Domain.Units;

/// Has every group of enemies come anew in the next battle.
public readonly record struct CleanupLocationUnitsCommand : ICommand;

sealed class CleanupLocationUnitsCommandHandler(UnitSpawnsModel spawns) : ICommandHandler<CleanupLocationUnitsCommand>
{
    public void Execute(CommandContext context, CleanupLocationUnitsCommand command)
    {
        foreach (var spawn in spawns.Values)
            spawn.SessionSpawnCount = 0;
    }
}
