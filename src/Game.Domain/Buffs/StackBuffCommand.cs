using Engine.Hosting;

namespace Game.Domain.Buffs;

/// <summary>Adds stacks to a buff that is not full, and answers whether it did. The stacks of one call may exceed the maximum.</summary>
public readonly record struct StackBuffCommand(string BuffGuid, int Stacks) : ICommand<bool>;

sealed class StackBuffCommandHandler(AliveBuffsModel buffs) : ICommandHandler<StackBuffCommand, bool>, INonLoggedCommandHandler
{
    public bool Execute(CommandContext context, StackBuffCommand command)
    {
        if (!buffs.TryGetByGuid(command.BuffGuid, out var buff))
            return false;
        if (buff.Stacks >= buff.MaxStack)
        {
            Log.Error("Maximum stack count: " + buff.Guid);
            return false;
        }
        buff.Data.Stacks.Value += command.Stacks;
        return true;
    }
}
