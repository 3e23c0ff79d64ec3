/*
 * Clears the Generated flag of every location, the current one included, but builds no map itself
 * and leaves their other data as it is.
 */
namespace Game.Domain.Locations;

/// <summary>Has every location get another map.</summary>
public readonly record struct ResetLocationsGenerationCheatCommand : ICommand;

sealed class ResetLocationsGenerationCheatCommandHandler(LocationsModel locations) : ICommandHandler<ResetLocationsGenerationCheatCommand>
{
    public void Execute(CommandContext context, ResetLocationsGenerationCheatCommand command)
    {
        foreach (var location in locations.Values)
            location.Data.Generated.Value = false;
    }
}
