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
        // The timer isn't saved, so its end alone doesn't make the game check whether the battle is over.
        if (location.IsTimerEnded)
            World.RequestAppUpdateFlow();
    }
}
