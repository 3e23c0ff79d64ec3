/*
 * Counts down the duration on each destroyed marker and, once it falls below zero, destroys the
 * entity's object and then the entity. Dispose does the same at once to all destructibles that
 * remain, whether destroyed or not. Entities with a projectile component are left out of both
 * filters.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Projectiles;

namespace Game.ECS.Systems.Destructibles;

/// <summary>Clears away the remains of what was destroyed, and everything with the battle. Projectiles have a system of their own for that.</summary>
public sealed class DestructibleDestroySystem : SystemBase
{
    [Inject] readonly ComponentStore<DestructibleDestroyedMarker> markers;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;

    Filter all;
    Filter destroyed;

    public override void OnAwake()
    {
        var placed = World.Filter.With<DestructibleComponent>().Without<ProjectileComponent>();
        all = placed.Build();
        destroyed = placed.With<DestructibleDestroyedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in destroyed)
            if ((markers.Get(entity).duration -= deltaTime) < 0)
                Remove(entity);
    }

    public override void Dispose()
    {
        foreach (var entity in all)
            Remove(entity);
    }

    void Remove(Entity entity)
    {
        // The object is found through the entity's component, so it has to go first.
        objects.Get(entity).gameObject?.Destroy();
        World.Dispose(entity);
    }
}
