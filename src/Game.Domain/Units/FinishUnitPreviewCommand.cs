namespace Game.Domain.Units;

/// <summary>The player has been introduced to a group of enemies.</summary>
public readonly record struct FinishUnitPreviewCommand(string SpawnKey) : ICommand;

sealed class FinishUnitPreviewCommandHandler(UnitSpawnsModel spawns) : ICommandHandler<FinishUnitPreviewCommand>
{
    public void Execute(CommandContext context, FinishUnitPreviewCommand command)
    {
        if (spawns.TryGet(command.SpawnKey, out var spawn))
            spawn.Data.IntroShown.Value = true;
    }
}
