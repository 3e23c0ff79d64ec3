/*
 * Takes damage requests off the health of destructibles. When none is left, it sets the destroyed
 * marker and announces the destruction for the next frame; the systems that explode, burst or
 * clear things act on that event or marker.
 */
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Destructibles;
using Game.ECS.Requests.Destructibles;
using Velmora.Numerics;

namespace Game.ECS.Systems.Destructibles;

public sealed class DestructiblesDamageSystem : SystemBase
{
    const float RemainsStay = 3;

    [Inject] readonly RequestChannel<DestructibleDamageRequest> requests;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly ComponentStore<DestructibleDestroyedMarker> destroyed;
    [Inject] readonly ComponentStore<DestructibleInvulnerabilityComponent> protections;
    [Inject] readonly ComponentStore<HangingLoadComponent> loads;
    [Inject] readonly ComponentStore<DestructibleForPlayerMarker> reserved;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;

    public override void OnUpdate(float deltaTime)
    {
        // A target reserved for the player is hurt only by a selected hero; others are hurt by any
        // source.
        foreach (ref readonly var request in requests.Consume())
            if (!reserved.Has(request.TargetEntity) || selected.Has(request.SourceEntity))
                Damage(request.TargetEntity, request.Damage);
    }

    void Damage(Entity target, BigDouble damage)
    {
        // The marker check keeps a target from being destroyed twice when several requests hit it
        // in one frame.
        if (!destructibles.Has(target) || destroyed.Has(target) || protections.Has(target))
            return;
        ref var health = ref destructibles.Get(target).currentHealth;
        health = BigDouble.Max(health - damage, 0);
        if (health > 0)
            return;
        destroyed.Set(target, new() { duration = RemainsStay });
        // A hanging load has to come down first. DestructibleFallSystem sends its event when it
        // lands.
        if (!loads.Has(target))
            destructions.NextFrame(new DestructibleDestroyedEvent(target));
    }
}
