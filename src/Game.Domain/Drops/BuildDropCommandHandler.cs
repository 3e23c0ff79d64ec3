using Velmora.DropSystem;

namespace Game.Domain.Drops;

/// <summary>Makes a reward of what a table says. All chances are drawn now, and nothing is given to the player yet.</summary>
sealed class BuildDropCommandHandler : ICommandHandler<BuildDropCommand, Drop>
{
    public Drop Execute(CommandContext context, BuildDropCommand command) => command.Def switch
    {
        CurrencyDropDef currency => context.Execute(new BuildCurrencyDropCommand(currency), default(Drop)),
        LootboxDropDef lootbox => context.Execute(new BuildLootboxDropCommand(lootbox), default(Drop)),
        HeroDropDef hero => context.Execute(new BuildHeroDropCommand(hero), default(Drop)),
        ItemDropDef item => context.Execute(new BuildItemDropCommand(item), default(Drop)),
        var unknown => throw new InvalidOperationException($"Unknown drop type '{unknown?.GetType().Name}'"),
    };
}
