namespace Game.Domain.Locations;

/// <summary>The boss of a special order comes back stronger.</summary>
public readonly record struct IncrementLocationLevelCommand(string LocationKey) : ICommand;

sealed class IncrementLocationLevelCommandHandler(LocationsModel locations, LocationsScalingModel scalings)
    : ICommandHandler<IncrementLocationLevelCommand>
{
    public void Execute(CommandContext context, IncrementLocationLevelCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location) || !scalings.TryGet(command.LocationKey, out var scaling))
            return;
        location.Data.Level.Value++;
        scaling.SessionLevelPower = location.LevelPower;
    }
}
