/*
 * Lowers the FinishCheckRequested flag wherever it is raised, since the command names no location.
 */
namespace Game.Domain.Locations;

/// <summary>The game has checked whether the battle is over.</summary>
public readonly record struct CompleteLocationFinishCheckCommand : ICommand;

sealed class CompleteLocationFinishCheckCommandHandler(LocationsModel locations)
    : ICommandHandler<CompleteLocationFinishCheckCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, CompleteLocationFinishCheckCommand command)
    {
        // The pattern passes over locations that have no such flag or whose flag is already down.
        foreach (var location in locations.Values)
            if (location.Data.FinishCheckRequested is { Value: true } requested)
                requested.Value = false;
    }
}
