using Game.Domain.Locations;

namespace Game.ECS.Systems.Locations;

/// <summary>Counts down the time of a battle that has a limit.</summary>
public sealed class UpdateLocationTimerSystem : SystemBase
{
    [Inject] readonly LocationsModel locationsModel;

    public override void OnUpdate(float deltaTime)
    {
        if (locationsModel.Current is not { IsTimerEnded: false } location)
            return;
        location.LevelTimeCounter -= deltaTime;
        // The time is not saved, so its end is no change that the game would answer by itself.
        if (location.IsTimerEnded)
            World.RequestAppUpdateFlow();
    }
}
