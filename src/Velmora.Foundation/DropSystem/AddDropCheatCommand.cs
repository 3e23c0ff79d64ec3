/*
 * Sends a tester's reward through QueueDropCommand, so it waits in the queue and is saved like
 * others.
 */
namespace Velmora.DropSystem;

/// <summary>Gives a reward to a tester.</summary>
public readonly record struct AddDropCheatCommand(Drop Drop) : ICommand;

sealed class AddDropCheatCommandHandler : ICommandHandler<AddDropCheatCommand>
{
    public void Execute(CommandContext context, AddDropCheatCommand command) =>
        context.Execute(new QueueDropCommand(command.Drop, DropSourceType.InGame, "cheat", "cheat_console"));
}
