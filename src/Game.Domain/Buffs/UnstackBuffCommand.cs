/*
 * Lowers a buff's stack count by one. A guid that finds no buff, or a buff that has already
 * expired, only logs an error and changes nothing.
 */
using Engine.Hosting;

namespace Game.Domain.Buffs;

/// <summary>Takes away a stack whose time is over.</summary>
public readonly record struct UnstackBuffCommand(string BuffGuid) : ICommand;

sealed class UnstackBuffCommandHandler(AliveBuffsModel buffs) : ICommandHandler<UnstackBuffCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UnstackBuffCommand command)
    {
        // Expiry is tested before the subtraction, so a late call for an expired buff leaves its
        // count alone.
        if (!buffs.TryGetByGuid(command.BuffGuid, out var buff))
            Log.Error($"Buff {command.BuffGuid} not found");
        else if (buff.IsExpired)
            Log.Error($"Buff {command.BuffGuid} is already expired");
        else
            buff.Data.Stacks.Value -= 1;
    }
}
