/*
 * Recomputes AlarmRaised on each update as "at least one hero lacks the stealth marker", so the
 * alarm also ends once all heroes are hidden again. In a location that doesn't begin unnoticed,
 * only the reset in OnAwake applies.
 */
using Game.Domain.Locations;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Locations;

/// <summary>Tells the rest of the game whether the enemies know of the heroes.</summary>
public sealed class LocationAlarmRaisedCheckSystem : SystemBase
{
    [Inject] readonly LocationsModel locations;

    Filter exposedHeroes;

    public override void OnAwake()
    {
        exposedHeroes = World.Filter.With<HeroComponent>().Without<HeroInStealthMarker>().Build();
        locations.Current!.AlarmRaised = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (locations.Current is { BeginsUnnoticed: true } location)
            location.AlarmRaised = !exposedHeroes.IsEmpty;
    }
}
