using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Takes the squad out of the street when a battle ends. Skins and barricades hang on their heroes and go with them.</summary>
public sealed class HeroesCleanupSystem : SystemBase
{
    [Inject] readonly ComponentStore<GameObjectComponent> objects;

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var hero in World.Filter.With<HeroComponent>().Build())
            objects.Get(hero).gameObject?.Destroy();
    }
}
