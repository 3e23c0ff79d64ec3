/*
 * Stores the wanted location as the target and asks for an update flow, while CurrentLocation
 * stays unchanged until SyncLocationCommand copies the target over.
 */
using Engine.Ecs;

namespace Game.Domain.Navigation;

public readonly record struct RequestEnterLocationCommand(string LocationKey) : ICommand;

sealed class RequestEnterLocationCommandHandler(GameData gameData, World world) : ICommandHandler<RequestEnterLocationCommand>
{
    public void Execute(CommandContext context, RequestEnterLocationCommand command)
    {
        gameData.TargetLocation.Value = command.LocationKey;
        world.RequestAppUpdateFlow();
    }
}
