/*
 * Stores a number, then syncs the properties that may be computed from it.
 */
namespace Velmora.GameProperties;

/// <summary>Sets a number.</summary>
public readonly record struct SetFloatGamePropertyCommand(FloatGamePropertyName Name, float Value) : ICommand;

sealed class SetFloatGamePropertyCommandHandler(UdGamePropertiesData data) : ICommandHandler<SetFloatGamePropertyCommand>
{
    public void Execute(CommandContext context, SetFloatGamePropertyCommand command)
    {
        // The first set creates the record, without which formulas can't find the name.
        data.SetFloat(command.Name, command.Value);
        context.Execute(new SyncGamePropertiesCommand());
    }
}
