namespace Game.Domain.Locations;

/// <summary>Sets how far the player has come in a special order.</summary>
public readonly record struct SetLocationLevelCommand(string LocationKey, int Value) : ICommand;

sealed class SetLocationLevelCommandHandler(LocationsModel locations) : ICommandHandler<SetLocationLevelCommand>
{
    public void Execute(CommandContext context, SetLocationLevelCommand command)
    {
        if (locations.TryGet(command.LocationKey, out var location))
            location.Data.Level.Value = command.Value;
    }
}
