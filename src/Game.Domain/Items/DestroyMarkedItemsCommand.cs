/*
 * Removes the records of all marked items, taking worn ones off first, then publishes one event
 * and queues the returned price as a single loot box.
 */
using Velmora.DropSystem;

namespace Game.Domain.Items;

/// <summary>Takes all marked items apart. What is left of them waits as a reward.</summary>
public readonly record struct DestroyMarkedItemsCommand : ICommand;

sealed class DestroyMarkedItemsCommandHandler(ReceivedItemsModel items, GameData gameData) : ICommandHandler<DestroyMarkedItemsCommand>
{
    const string Source = "Items Destroy";

    public void Execute(CommandContext context, DestroyMarkedItemsCommand command)
    {
        // The copy is needed because MarkedToDelete is a lazy query over the items that the loop
        // removes.
        var marked = items.MarkedToDelete.ToArray();
        // The price is summed from items that are still owned and marked, so it must be read
        // before the loop.
        Drop[] drops = [.. items.PriceOfMarkedToDelete.Select(static sum => Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, sum.Key, sum.Value))];
        foreach (var item in marked)
        {
            if (item.IsEquipped)
                context.Execute(new UnEquipItemCommand(item.Guid));
            gameData.ReceivedItems.ReceivedItemsByGuid.Remove(item.Data);
        }
        context.PublishEvent(new DestroyItemsEvent());
        // Without any returned price no loot box is queued, though the event has gone out.
        if (drops.Length > 0)
            context.Execute(new QueueDropCommand(
                Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, Source, drops), DropSourceType.InGame, "Returned price for items destroy", Source));
    }
}
