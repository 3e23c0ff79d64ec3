using Engine.Hosting;

namespace Game.Domain.Items;

/// <summary>Marks items that may be put on next. Items that were marked already lose the mark.</summary>
public readonly record struct MarkItemsToEquipCommand(IReadOnlyList<string> ItemsGuid) : ICommand;

sealed class MarkItemsToEquipCommandHandler(ReceivedItemsModel items) : ICommandHandler<MarkItemsToEquipCommand>
{
    public void Execute(CommandContext context, MarkItemsToEquipCommand command)
    {
        foreach (var guid in command.ItemsGuid)
        {
            if (!items.TryGetByGuid(guid, out var item))
            {
                Log.Error("Item not found - " + guid);
                return;
            }
            item.IsMarkedToEquip = !item.IsMarkedToEquip;
        }
    }
}
