using Game.Domain.Items;

namespace Game.Domain.Stats;

/// <summary>Keeps a stat when the others are drawn anew, or gives it free again.</summary>
public readonly record struct ToggleLockStatCommand(string StatGuid, string ItemGuid) : ICommand;

sealed class ToggleLockStatCommandHandler(ReceivedItemsModel items) : ICommandHandler<ToggleLockStatCommand>
{
    public void Execute(CommandContext context, ToggleLockStatCommand command)
    {
        if (items.TryGetByGuid(command.ItemGuid, out var item) && item.Data.Stats.Lookup.TryGetValue(command.StatGuid, out var stat))
            stat.LockedForDelete.Value = !stat.LockedForDelete.Value;
    }
}
