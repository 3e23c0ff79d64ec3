using Game.ECS.Components.Common;
using Game.ECS.Components.Lifetime;
using Velmora.Pools;

namespace Game.ECS.Systems.Time;

/// Ends the entities whose time is up, and all of them when the scene goes.
public sealed class LifetimeSystem : SystemBase
{
    [Inject] readonly ComponentStore<LifetimeComponent> lifetimes;
    [Inject] readonly ComponentStore<GameObjectComponent> gameObjects;

    Filter ageing;

    public override void OnAwake() => ageing = World.Filter.With<LifetimeComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in ageing)
            if ((lifetimes.Get(entity).lifetime -= deltaTime) <= 0)
                End(entity);
    }

    public override void Dispose()
    {
        foreach (var entity in ageing)
            End(entity);
    }

    void End(Entity entity)
    {
        if (gameObjects.TryGet(entity, out var shown))
            GameObjectPool.Destroy(shown.gameObject);
        World.Dispose(entity);
    }
}
