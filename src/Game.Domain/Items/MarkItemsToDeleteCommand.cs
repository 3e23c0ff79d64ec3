namespace Game.Domain.Items;

/// <summary>Marks all these items as to be taken apart, or none of them.</summary>
public readonly record struct MarkItemsToDeleteCommand(IReadOnlyList<string> ItemsGuid, bool Flag) : ICommand;

sealed class MarkItemsToDeleteCommandHandler(ReceivedItemsModel items) : ICommandHandler<MarkItemsToDeleteCommand>
{
    public void Execute(CommandContext context, MarkItemsToDeleteCommand command)
    {
        foreach (var guid in command.ItemsGuid)
            if (items.TryGetByGuid(guid, out var item))
                item.IsMarkedToDelete = command.Flag;
    }
}
