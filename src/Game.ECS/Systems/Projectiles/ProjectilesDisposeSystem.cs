using Game.ECS.Components.Projectiles;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Clears projectiles away a moment after their arrival, and all of them with the battle.</summary>
public sealed class ProjectilesDisposeSystem : SystemBase
{
    [Inject] readonly ProjectileSpawnSystem spawner;
    [Inject] readonly ComponentStore<ProjectileReachedMarker> markers;

    Filter all;
    Filter arrived;

    public override void OnAwake()
    {
        all = World.Filter.With<ProjectileComponent>().Build();
        arrived = World.Filter.With<ProjectileComponent>().With<ProjectileReachedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // However long a frame is, the projectile sees the next one: the events of its hits name it.
        foreach (var entity in arrived)
        {
            ref var marker = ref markers.Get(entity);
            if (marker.disposeDelay <= 0)
                spawner.Despawn(entity);
            else
                marker.disposeDelay -= deltaTime;
        }
    }

    public override void Dispose()
    {
        foreach (var entity in all)
            spawner.Despawn(entity);
    }
}
