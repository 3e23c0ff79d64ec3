namespace Game.Domain.Locations;

/// <summary>The battle may be over. That this is a command is what matters: after each one the game looks at what has changed.</summary>
public readonly record struct RequestLocationFinishCheckCommand : ICommand;

sealed class RequestLocationFinishCheckCommandHandler(LocationsModel locations) : ICommandHandler<RequestLocationFinishCheckCommand>
{
    public void Execute(CommandContext context, RequestLocationFinishCheckCommand command)
    {
        if (locations.Current is { } location)
            location.Data.FinishCheckRequested.Value = true;
    }
}
