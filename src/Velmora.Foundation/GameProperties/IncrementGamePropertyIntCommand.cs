/*
 * Adds to a saved whole number, then brings the properties that follow computed values up to date.
 */
namespace Velmora.GameProperties;

/// <summary>Adds to a whole number.</summary>
public readonly record struct IncrementGamePropertyIntCommand(IntGamePropertyName Name, int AmountToAdd) : ICommand;

sealed class IncrementGamePropertyIntCommandHandler(UdGamePropertiesData data) : ICommandHandler<IncrementGamePropertyIntCommand>
{
    public void Execute(CommandContext context, IncrementGamePropertyIntCommand command)
    {
        // Ignores the name's default: unset with default 5, adding 2 stores 2.
        data.IncrementInt(command.Name, command.AmountToAdd);
        context.Execute(new SyncGamePropertiesCommand());
    }
}
