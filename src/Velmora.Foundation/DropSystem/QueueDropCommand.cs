namespace Velmora.DropSystem;

/// <summary>Gives a reward to the player. It waits in the saved game until it is opened.</summary>
public readonly record struct QueueDropCommand(Drop Drop, DropSourceType SourceType, string SourceName, string SourceKey) : ICommand;

sealed class QueueDropCommandHandler(UdDropRepo drops) : ICommandHandler<QueueDropCommand>
{
    public void Execute(CommandContext context, QueueDropCommand command)
    {
        drops.Enqueue(command.Drop, command.SourceType, command.SourceName, command.SourceKey);
        context.RequestUserDataSave();
    }
}
