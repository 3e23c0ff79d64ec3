using Engine.Ecs;

namespace Game.Domain.Navigation;

/// <summary>Leads back to the hub. Without a tab, one that was asked for earlier still counts.</summary>
public readonly record struct RequestEnterHubCommand(string? RequestedHubTabKey) : ICommand;

sealed class RequestEnterHubCommandHandler(NavigationModel navigation, GameData gameData, World world) : ICommandHandler<RequestEnterHubCommand>
{
    public void Execute(CommandContext context, RequestEnterHubCommand command)
    {
        navigation.HubRequested = true;
        if (command.RequestedHubTabKey != null)
            navigation.RequestedHubTab = command.RequestedHubTabKey;
        gameData.TargetLocation.Value = null;
        world.RequestAppUpdateFlow();
    }
}
