/*
 * Adds up the frame times in a private float and passes the sum on to LocationsModel.LocationTime.
 * Both are set to zero in OnAwake, so a new battle doesn't go on from the last one's time.
 */
using Game.Domain.Locations;

namespace Game.ECS.Systems.Locations;

/// <summary>Tells the formulas of buffs how long the battle has lasted.</summary>
public sealed class LocationTimeSystem : SystemBase
{
    [Inject] readonly LocationsModel locationsModel;

    float locationTimeSeconds;

    public override void OnAwake()
    {
        locationTimeSeconds = 0;
        locationsModel.LocationTime = 0;
    }

    public override void OnUpdate(float deltaTime)
    {
        locationTimeSeconds += deltaTime;
        if (locationsModel.LocationTime != MathF.Floor(locationTimeSeconds))
            locationsModel.LocationTime = locationTimeSeconds;
    }
}
