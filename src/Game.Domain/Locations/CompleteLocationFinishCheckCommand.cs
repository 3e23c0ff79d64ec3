using Velmora;

namespace Game.Domain.Locations;

/// Whether the battle is over has been looked at.
public readonly record struct CompleteLocationFinishCheckCommand : ICommand;

sealed class CompleteLocationFinishCheckCommandHandler(LocationsModel locations)
    : ICommandHandler<CompleteLocationFinishCheckCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, CompleteLocationFinishCheckCommand command)
    {
        // This runs in every frame of a battle, where an enumerator would be garbage.
        for (var i = 0; i < locations.Values.Count; i++)
            if (locations.Values[i].Data.FinishCheckRequested is { Value: true } requested)
                requested.Value = false;
    }
}
