namespace Game.Domain.Locations;

/// <summary>Asks for a check whether the battle is over. It has to be a command: the game runs the check after commands.</summary>
public readonly record struct RequestLocationFinishCheckCommand : ICommand;

sealed class RequestLocationFinishCheckCommandHandler(LocationsModel locations) : ICommandHandler<RequestLocationFinishCheckCommand>
{
    public void Execute(CommandContext context, RequestLocationFinishCheckCommand command)
    {
        if (locations.Current is { } location)
            location.Data.FinishCheckRequested.Value = true;
    }
}
