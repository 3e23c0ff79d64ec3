/*
 * Gives a projectile that has arrived a new flight, as long as it has bounces left, has hit
 * something and another enemy is there. OnUpdate first grants bounces for kills, then TryBounce
 * picks the target, rewrites the hit for it and has FlyOn reset the flight. A projectile that
 * can't go on loses its bounce component and isn't tried again.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Sends a projectile that has hit on to the nearest other enemy, a little weaker each time.</summary>
public sealed class ProjectileBounceSystem : SystemBase
{
    const float BounceSpeed = 80;

    [Inject] readonly EventChannel<UnitDiedEvent> deaths;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileBounceComponent> bounces;
    [Inject] readonly ComponentStore<ProjectileHitComponent> hits;
    [Inject] readonly ComponentStore<ProjectileVisualComponent> visuals;
    [Inject] readonly ComponentStore<ProjectileTargetFollowComponent> follows;
    [Inject] readonly ComponentStore<ProjectileReachedMarker> arrived;
    [Inject] readonly ComponentStore<ProjectileBouncedMarker> bouncedTwice;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> speeds;
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    Filter enemies;
    Filter bouncing;

    public override void OnAwake()
    {
        enemies = World.Filter.LivingOpponent().With<PositionComponent>().Build();
        bouncing = World.Filter.With<ProjectileBounceComponent>().With<ProjectileHitComponent>().With<ProjectileReachedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var death in deaths.Current)
        {
            // A kill sets the count to 1 and doesn't add to it, so two deaths from one projectile
            // still give one bounce. This comes before the loop below, so that the kill counts in
            // the same frame.
            ref var bounce = ref bounces.Get(death.LastDamageSourceId);
            if (bounce.onlyOnDeath)
                bounce.remainingBounces = 1;
        }

        foreach (var entity in bouncing)
            if (!TryBounce(entity))
                bounces.Remove(entity);
    }

    bool TryBounce(Entity entity)
    {
        ref var bounce = ref bounces.Get(entity);
        ref var hit = ref hits.Get(entity);
        var place = positions.Get(entity).position;
        if (bounce.remainingBounces <= 0 || hit.hits.Count == 0 || FindNext(place, hit.closestEntityId, bounce.previousBounceTargetId) is not { } target)
            return false;

        bounce.remainingBounces--;
        // The marker comes with the second bounce, not the first.
        if (++bounce.bounces > 1)
            bouncedTwice.Add(entity);
        (bounce.previousBounceTargetId, hit.closestEntityId) = (hit.closestEntityId, target);
        // The entry is read before the list is cleared. The multiplier is the share that is lost:
        // with 0.2, a damage of 100 becomes 80, then 64.
        var last = hit.hits[0];
        hit.hits.Clear();
        hit.hits.Add(last with { EntityId = target, Damage = last.Damage * (1 - bounce.damageMultiplier) });
        FlyOn(entity, place, target);
        return true;
    }

    /// <summary>
    /// Leaves out the last two targets, so the projectile doesn't go straight back: from A to B it
    /// can't return to A, but once it is at C it may. Null if nobody else is left.
    /// </summary>
    Entity? FindNext(Vector3 place, Entity last, Entity beforeLast)
    {
        var (nearest, least) = (default(Entity?), float.MaxValue);
        foreach (var enemy in enemies)
        {
            var distance = Vector3.DistanceSquared(positions.Get(enemy).position, place);
            if (distance <= least && enemy != last && enemy != beforeLast)
                (nearest, least) = (enemy, distance);
        }
        return nearest;
    }

    void FlyOn(Entity entity, Vector3 place, Entity target)
    {
        // If reached stayed true, ProjectileCheckReachedSystem would end the new flight as soon as
        // the marker is gone. That system also hid the visual, which is shown again here.
        ref var projectile = ref projectiles.Get(entity);
        (projectile.startPosition, projectile.targetPosition) = (place, positions.Get(target).position + PositionComponent.AboveFeet);
        (projectile.travel, projectile.reached) = (0, false);
        projectile.transform.Rotation = (projectile.targetPosition - place).ToRotation();
        if (visuals.TryGet(entity, out var visual))
            visual.visualObject.Active = true;
        speeds.Get(entity).value = BounceSpeed;
        follows.Set(entity, new() { targetEntity = target });
        arrived.Remove(entity);
        if (heroes.TryGet(projectile.sourceId, out var hero))
            hero.model.BouncesCount++;
    }
}
