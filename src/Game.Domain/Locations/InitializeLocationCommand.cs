using Velmora.GameProperties;

namespace Game.Domain.Locations;

/// <summary>A battle begins in the current location.</summary>
public readonly record struct InitializeLocationCommand : ICommand;

sealed class InitializeLocationCommandHandler(LocationsModel locations, LocationsScalingModel scalings) : ICommandHandler<InitializeLocationCommand>
{
    public void Execute(CommandContext context, InitializeLocationCommand command)
    {
        var location = locations.Current!;
        location.LevelTimeCounter = location.LevelTimer;
        location.StealthPuzzleTimer = location.StealthPuzzleInitialTime;
        location.SessionDrops = null;
        scalings.Current!.SessionLevelPower = location.LevelPower;
        if (FindCounter(location.SceneType) is { } counter)
            context.Execute(new IncrementGamePropertyIntCommand(counter, 1));
    }

    static IntGamePropertyName? FindCounter(SceneType sceneType) => sceneType switch
    {
        SceneType.Location => GameProperties.Ints.CampaignMissionStartCount,
        SceneType.Tower => GameProperties.Ints.EndlessTowerStartCount,
        SceneType.SpecialOrders => GameProperties.Ints.SpecialOrderStartCount,
        _ => default(IntGamePropertyName?),
    };
}
