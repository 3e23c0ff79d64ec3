using Engine.Hosting;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

/// <summary>Takes a reward out of the queue and gives the player everything in it. A saved reward may name what the tables no longer have:
/// that part is lost, but the rest is given and the game goes on.</summary>
sealed class OpenDropCommandHandler(GameData gameData) : ICommandHandler<OpenDropCommand>
{
    public void Execute(CommandContext context, OpenDropCommand command)
    {
        if (!gameData.Drops.Contains(command.DropGuid))
            return;
        foreach (var drop in DropUtils.GetAllDrops(gameData.Drops.Dequeue(command.DropGuid).Drop.Value))
            Open(context, drop);
    }

    static void Open(CommandContext context, Drop drop)
    {
        switch (drop.GetItemType())
        {
            case CoreConstants.DropTypes.CURRENCY:
                context.Execute(new OpenCurrencyDropCommand(drop));
                break;
            case CoreConstants.DropTypes.HERO:
                context.Execute(new OpenHeroDropCommand(drop));
                break;
            case CoreConstants.DropTypes.ITEM:
                context.Execute(new OpenItemDropCommand(drop));
                break;
            case var unknown:
                Log.Error($"No drop handler for '{unknown}' drop");
                break;
        }
    }
}
