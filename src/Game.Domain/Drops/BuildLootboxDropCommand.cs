/*
 * Builds a lootbox together with its contents. Each inner row goes back through BuildDropCommand,
 * so a box may hold another box, and what is inside is settled before the player opens it.
 */
using Velmora.DropSystem;

namespace Game.Domain.Drops;

public readonly record struct BuildLootboxDropCommand(LootboxDropDef Def) : ICommand<Drop>;

sealed class BuildLootboxDropCommandHandler : ICommandHandler<BuildLootboxDropCommand, Drop>
{
    public Drop Execute(CommandContext context, BuildLootboxDropCommand command) => Drop.LootBox(
        CoreConstants.DropTypes.LOOTBOX,
        command.Def.key,
        [.. command.Def.drops.Select(def => context.Execute(new BuildDropCommand(def), default(Drop)))]);
}
