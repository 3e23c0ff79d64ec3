using Game.Domain.Locations;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Locations;

/// <summary>The targets of a puzzle get away some seconds after they have noticed the heroes.</summary>
public sealed class LocationStealthPuzzleTimeSystem : SystemBase
{
    [Inject] readonly LocationsModel locations;

    Filter exposedHeroes;

    public override void OnAwake()
    {
        locations.Current!.StealthPuzzleTimer = locations.Current.StealthPuzzleInitialTime;
        exposedHeroes = World.Filter.With<HeroComponent>().Without<HeroInStealthMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (exposedHeroes.IsEmpty || locations.Current is not { IsStealthPuzzle: true, StealthPuzzleTimer: > 0 } location)
            return;
        location.StealthPuzzleTimer = MathF.Max(location.StealthPuzzleTimer - deltaTime, 0);
        // The timer isn't saved, so its end alone doesn't make the game check whether the battle is over.
        if (location.StealthPuzzleTimer == 0)
            World.RequestAppUpdateFlow();
    }
}
