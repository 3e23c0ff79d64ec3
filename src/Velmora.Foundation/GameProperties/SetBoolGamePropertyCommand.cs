/*
 * Stores a switch, then syncs the properties that may be computed from it.
 */
namespace Velmora.GameProperties;

/// <summary>Sets a switch.</summary>
public readonly record struct SetBoolGamePropertyCommand(BoolGamePropertyName Name, bool Value) : ICommand;

sealed class SetBoolGamePropertyCommandHandler(UdGamePropertiesData data) : ICommandHandler<SetBoolGamePropertyCommand>
{
    public void Execute(CommandContext context, SetBoolGamePropertyCommand command)
    {
        data.SetBool(command.Name, command.Value);
        // If this switch itself follows a computed value, that value replaces the one just set.
        context.Execute(new SyncGamePropertiesCommand());
    }
}
