namespace Game.Domain.Navigation;

/// <summary>The player has arrived where they wanted to go.</summary>
public readonly record struct SyncLocationCommand : ICommand;

sealed class SyncLocationCommandHandler(GameData gameData) : ICommandHandler<SyncLocationCommand>
{
    public void Execute(CommandContext context, SyncLocationCommand command)
    {
        gameData.CurrentLocation.Value = gameData.TargetLocation.Value;
        gameData.TargetLocation.Value = null;
    }
}
