/*
 * Counts lifetimes down by the frame time and, once one reaches 0 or less, returns the entity's
 * object to the pool and disposes of the entity; whatever is left goes the same way when the
 * system is disposed.
 */
using Game.ECS.Components.Common;
using Velmora.Pools;

namespace Game.ECS.Systems.Time;

/// <summary>Removes entities when their lifetime is over.</summary>
public sealed class LifetimeSystem : SystemBase
{
    [Inject] readonly ComponentStore<LifetimeComponent> lifetimes;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;

    Filter mortals;

    public override void OnAwake() => mortals = World.Filter.With<LifetimeComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in mortals)
        {
            ref var left = ref lifetimes.Get(entity).lifetime;
            left -= deltaTime;
            if (left <= 0)
                End(entity);
        }
    }

    // Nothing counts down their lifetimes after this, so they end now.
    public override void Dispose()
    {
        foreach (var entity in mortals)
            End(entity);
    }

    void End(Entity entity)
    {
        // An entity may have no object, or one that was already destroyed elsewhere; then only the
        // entity is left to end.
        if (objects.TryGet(entity, out var made) && !made.gameObject.IsDestroyed)
            GameObjectPool.Destroy(made.gameObject);
        World.Dispose(entity);
    }
}
