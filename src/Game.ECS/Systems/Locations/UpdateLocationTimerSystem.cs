using Game.Domain.Locations;

namespace Game.ECS.Systems.Locations;

/// Counts down the time of a battle that has a limit.
public sealed class UpdateLocationTimerSystem : SystemBase
{
    [Inject] readonly LocationsModel locationsModel;

    public override void OnUpdate(float deltaTime)
    {
        if (locationsModel.Current is { IsTimerEnded: false } location)
            location.LevelTimeCounter -= deltaTime;
    }
}
