namespace Game.Domain.Locations;

/// <summary>The player has met the enemies of a mission on the hub map.</summary>
public readonly record struct EncounterLocationSpawnerCommand(string LocationKey) : ICommand;

sealed class EncounterMissionSpawnerCommandHandler(LocationsModel locations) : ICommandHandler<EncounterLocationSpawnerCommand>
{
    public void Execute(CommandContext context, EncounterLocationSpawnerCommand command)
    {
        if (locations.TryGet(command.LocationKey, out var location))
            location.Data.IsEncountered.Value = true;
    }
}
