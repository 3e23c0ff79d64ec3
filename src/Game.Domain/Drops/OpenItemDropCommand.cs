/*
 * Turns an item reward into a real item by passing its key and rarity to CreateItemCommand.
 */
using Game.Domain.Items;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

public readonly record struct OpenItemDropCommand(Drop Drop) : ICommand;

sealed class OpenItemDropCommandHandler : ICommandHandler<OpenItemDropCommand>
{
    public void Execute(CommandContext context, OpenItemDropCommand command)
    {
        if (!command.Drop.ItemTypeIs(CoreConstants.DropTypes.ITEM))
            throw new InvalidOperationException("Drop is not item");
        // The rarity comes from the reward's amount, and a number that matches no rarity gives a
        // common item.
        context.Execute(new CreateItemCommand(command.Drop.ItemKey, command.Drop.GetItemRarity()));
    }
}
