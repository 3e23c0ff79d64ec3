namespace Game.Domain.Items;

/// <summary>Marks an item that is to be taken apart, or takes the mark off again.</summary>
public readonly record struct MarkItemToDeleteCommand(string ItemGuid) : ICommand;

sealed class MarkItemToDeleteCommandHandler(ReceivedItemsModel items) : ICommandHandler<MarkItemToDeleteCommand>
{
    public void Execute(CommandContext context, MarkItemToDeleteCommand command)
    {
        if (items.TryGetByGuid(command.ItemGuid, out var item))
            item.IsMarkedToDelete = !item.IsMarkedToDelete;
    }
}
