/*
 * Turns the result of a battle into drops and opens them on the spot. The handler gets the drops
 * from GetLocationDropCommand, then queues and opens each one before the next is queued. This
 * order matters, because the new drop is found again as the queued one with the highest Index.
 */
using Velmora.DropSystem;

namespace Game.Domain.Locations;

/// <summary>Gives the player what a battle brings.</summary>
public readonly record struct ObtainLocationDropCommand(string LocationKey, bool IsCompleted) : ICommand;

sealed class ObtainLocationDropCommandHandler(LocationsModel locations, GameData gameData) : ICommandHandler<ObtainLocationDropCommand>
{
    public void Execute(CommandContext context, ObtainLocationDropCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
            return;
        // The running battle names the source, and the location of the command does so only when
        // none runs. Stage 2 with mission 5 gives "2-5".
        var sourceKey = ConvertStage(locations.Current ?? location);
        foreach (var drop in context.Execute(new GetLocationDropCommand(location.Key, command.IsCompleted), default(IReadOnlyList<Drop>)!))
        {
            context.Execute(new QueueDropCommand(drop, DropSourceType.InGame, location.Key, sourceKey));
            // Other rewards may wait in the queue before this one.
            context.Execute(new OpenDropCommand(gameData.Drops.Dict.MaxBy(static queued => queued.Index.Value)!.Guid));
        }
    }

    static string ConvertStage(LocationModel location) =>
        location.IsRegularMission ? $"{location.Stage}-{location.Mission}" : location.SceneType.ToString();
}
