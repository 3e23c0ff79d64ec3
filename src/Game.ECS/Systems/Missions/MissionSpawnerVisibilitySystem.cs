using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.Missions;

namespace Game.ECS.Systems.Missions;

/// <summary>Shows the enemies of a mission only while the map's hero is near. The cameras can't decide that: each follows the hero from another distance.</summary>
public sealed class MissionSpawnerVisibilitySystem : SystemBase
{
    const float SPAWNER_VISIBILITY_DISTANCE = 25;

    [Inject] readonly ComponentStore<MissionSpawnerComponent> spawners;
    [Inject] readonly ComponentStore<MissionSpawnerVisibleMarker> visible;

    SingletonFilter<MapHeroComponent> hero;
    Filter all;

    public override void OnAwake()
    {
        hero = World.FilterSingleton<MapHeroComponent>();
        all = World.Filter.With<MissionSpawnerComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!hero.IsValid)
            return;

        // At the very limit a mission stays as it is.
        var place = hero.Instance.position;
        foreach (var spawner in all)
            if (Vector3.Distance(spawners.Get(spawner).position, place.Flat()) is not SPAWNER_VISIBILITY_DISTANCE and var distance)
                visible.Toggle(spawner, distance < SPAWNER_VISIBILITY_DISTANCE);
    }
}
