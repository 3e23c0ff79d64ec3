/*
 * Ends the flight of each projectile whose reached flag is set: it is marked, its arrival is
 * processed, its visual hidden and the news sent for the next frame. The marker takes it out of
 * the flying filter, so this happens once per flight; ProjectileBounceSystem removes the marker to
 * begin another.
 */
using Game.ECS.Components.Projectiles;
using Game.ECS.Events.Projectiles;

namespace Game.ECS.Systems.Projectiles;

public sealed class ProjectileCheckReachedSystem : SystemBase
{
    [Inject] readonly ProjectileProcessSystem process;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileReachedMarker> arrived;
    [Inject] readonly ComponentStore<ProjectileVisualComponent> visuals;
    [Inject] readonly EventChannel<ProjectileReachedEvent> arrivals;

    Filter flying;

    public override void OnAwake() => flying = World.Filter.With<ProjectileComponent>().Without<ProjectileReachedMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in flying)
        {
            if (!projectiles.Get(entity).reached)
                continue;
            arrived.Set(entity, new() { disposeDelay = ProjectileReachedMarker.Linger });
            process.ProcessProjectileReached(entity);
            if (visuals.TryGet(entity, out var visual))
                visual.visualObject.Active = false;
            // Listeners such as UnitsCheckEnemyDetectedSystem read this a frame after the arrival.
            arrivals.NextFrame(new ProjectileReachedEvent(entity, projectiles.Get(entity).sourceId));
        }
    }
}
