/*
 * Marks a live buff as disposed and ends the boosts it gave to others. Its record stays until the
 * battle is cleaned up, and an unknown guid only logs an error.
 */
using Engine.Hosting;

namespace Game.Domain.Buffs;

/// <summary>Ends what a buff does.</summary>
public readonly record struct CancelBuffCommand(string BuffGuid) : ICommand;

sealed class CancelBuffCommandHandler(AliveBuffsModel buffs) : ICommandHandler<CancelBuffCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, CancelBuffCommand command)
    {
        if (buffs.TryGetByGuid(command.BuffGuid, out var buff))
            buff.Cancel();
        else
            Log.Error($"Buff {command.BuffGuid} not found");
    }
}
