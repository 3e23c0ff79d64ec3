/*
 * Answers destruction events of projectiles: each is marked as reached, hidden, given a delay
 * until its disposal and shown with its impact effect. It requests no damage, which is why the
 * burst is harmless. Other destroyed things are passed over.
 */
using Game.ECS.Components.Projectiles;
using Game.ECS.Events.Destructibles;
using Game.ECS.Systems.Projectiles;

namespace Game.ECS.Systems.Destructibles;

/// <summary>A grenade that is shot down bursts in the air and hurts nobody.</summary>
public sealed class DestructibleProjectileOnDestroySystem : SystemBase
{
    [Inject] readonly ProjectileImpactEffectSystem impacts;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileReachedMarker> arrived;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var destruction in destructions.Current)
        {
            // A grenade that has landed meanwhile has exploded already.
            var entity = destruction.EntityId;
            if (!projectiles.Has(entity) || arrived.Has(entity))
                continue;
            ref var projectile = ref projectiles.Get(entity);
            projectile.reached = true;
            projectile.transform.Object.Active = false;
            // The marker also makes the check above skip a second destruction event for the same
            // projectile.
            arrived.Set(entity, new() { disposeDelay = ProjectileReachedMarker.Linger });
            impacts.Show(entity);
        }
    }
}
