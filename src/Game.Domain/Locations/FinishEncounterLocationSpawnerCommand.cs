using Engine.Hosting;

namespace Game.Domain.Locations;

/// <summary>The player has seen on the hub map that a mission is won.</summary>
public readonly record struct FinishEncounterLocationSpawnerCommand(string SpawnerKey) : ICommand;

sealed class FinishEncounterMissionSpawnerCommandHandler(LocationsModel locations) : ICommandHandler<FinishEncounterLocationSpawnerCommand>
{
    public void Execute(CommandContext context, FinishEncounterLocationSpawnerCommand command)
    {
        if (!locations.TryGet(command.SpawnerKey, out var location))
            return;
        if (!location.IsEncountered)
            Log.Error($"Invalid spawner - {location.Key}!");
        location.Data.IsVictoryShown.Value = true;
    }
}
