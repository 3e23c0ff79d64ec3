using Velmora.DropSystem;

namespace Game.Domain.Drops;

/// <summary>The amount of an item is its rarity: there is always one of it.</summary>
public readonly record struct BuildItemDropCommand(ItemDropDef ItemDropDef) : ICommand<Drop>;

sealed class BuildItemDropCommandHandler : ICommandHandler<BuildItemDropCommand, Drop>
{
    public Drop Execute(CommandContext context, BuildItemDropCommand command) =>
        Drop.Int(CoreConstants.DropTypes.ITEM, command.ItemDropDef.item, command.ItemDropDef.rarity);
}
