/*
 * Stores a whole number, then syncs the properties that may be computed from it.
 */
namespace Velmora.GameProperties;

/// <summary>Sets a whole number.</summary>
public readonly record struct SetIntGamePropertyCommand(IntGamePropertyName Name, int Value) : ICommand;

sealed class SetIntGamePropertyCommandHandler(UdGamePropertiesData data) : ICommandHandler<SetIntGamePropertyCommand>
{
    public void Execute(CommandContext context, SetIntGamePropertyCommand command)
    {
        data.SetInt(command.Name, command.Value);
        // With a milestone at 10, storing 10 gets its switch saved as true here.
        context.Execute(new SyncGamePropertiesCommand());
    }
}
