namespace Game.Domain.Navigation;

/// <summary>Chooses the tab that the hub opens with the next time, or its usual one.</summary>
public readonly record struct RequestHubTabCommand(string? Tab) : ICommand;

sealed class RequestHubTabCommandHandler(NavigationModel navigation) : ICommandHandler<RequestHubTabCommand>
{
    public void Execute(CommandContext context, RequestHubTabCommand command) => navigation.RequestedHubTab = command.Tab;
}
