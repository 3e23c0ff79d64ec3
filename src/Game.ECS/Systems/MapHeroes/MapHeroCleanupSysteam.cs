/*
 * Waits for its own disposal, and then destroys the game object of each hero on the map, passing
 * over those whose object is null.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.MapHeroes;

namespace Game.ECS.Systems.MapHeroes;

/// <summary>Removes the hero together with the map.</summary>
public sealed class MapHeroCleanupSysteam : SystemBase
{
    [Inject] readonly ComponentStore<GameObjectComponent> objects;

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var hero in World.Filter.With<MapHeroComponent>().Build())
            objects.Get(hero).gameObject?.Destroy();
    }
}
