/*
 * Flies projectiles in two halves that are one update apart. Plan copies a projectile's state into
 * a ProjectileMoveData, lets it compute the step and queues it in projectilesData; the next
 * OnUpdate writes the queue back through Show, empties it and plans again. Follow runs before
 * both, so a chaser's new target already counts in the step planned in the same update.
 */
using System.Runtime.InteropServices;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Lets projectiles fly. A step is worked out in one update and shown in the next, which leaves abilities the time to change a fresh shot.
/// Hundreds of steps take microseconds: waking another thread for them would cost more.</summary>
public sealed class ProjectileMoveSystem : SystemBase
{
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileTargetFollowComponent> follows;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> speeds;
    [Inject] readonly ComponentStore<CriticalPointComponent> criticalPoints;

    readonly List<ProjectileMoveData> projectilesData = new(256);
    Filter flying;
    Filter chasing;

    public override void OnAwake()
    {
        var all = World.Filter.With<ProjectileComponent>().With<DesiredSpeedComponent>();
        flying = all.Build();
        chasing = all.With<ProjectileTargetFollowComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in chasing)
            Follow(entity, follows.Get(entity));

        // The span looks straight into the list's storage, so nothing may add to or remove from
        // projectilesData during this loop.
        foreach (ref readonly var step in CollectionsMarshal.AsSpan(projectilesData))
            Show(step);
        projectilesData.Clear();

        foreach (var entity in flying)
            Plan(entity, deltaTime);
    }

    public override void Dispose() => projectilesData.Clear();

    void Follow(Entity entity, in ProjectileTargetFollowComponent follow)
    {
        // When the target has no position any more, targetPosition keeps its last value and the
        // projectile flies on to where the target was.
        if (!positions.TryGet(follow.targetEntity, out var target))
            return;
        projectiles.Get(entity).targetPosition = follow.followCritical && criticalPoints.TryGet(follow.targetEntity, out var critical)
            ? critical.point.Position
            : target.position + PositionComponent.AboveFeet;
    }

    void Show(in ProjectileMoveData step)
    {
        ref var projectile = ref projectiles.Get(step.entityId);
        // A whole update lies between planning and showing, so the projectile may have been
        // despawned meanwhile; its step is then dropped.
        if (!projectiles.Has(step.entityId) || projectile.reached)
            return;
        positions.Get(step.entityId).position = step.position;
        projectile.transform.Place(step.position, step.rotation);
        (projectile.travel, projectile.reached) = (step.travel, step.Reached);
    }

    void Plan(Entity entity, float deltaTime)
    {
        ref readonly var projectile = ref projectiles.Get(entity);
        // An arrived projectile gets no further steps and rests where it is until it is despawned.
        if (projectile.reached)
            return;
        var step = new ProjectileMoveData
        {
            entityId = entity,
            position = positions.Get(entity).position,
            target = projectile.targetPosition,
            start = projectile.startPosition,
            rotation = projectile.transform.Rotation,
            trajectory = projectile.model.Trajectory,
            speed = speeds.Get(entity).value,
            reachDistance = projectile.model.ReachDistance,
            travel = projectile.travel,
            throwHeight = projectile.model.ThrowHeight,
        };
        // Only the local copy changes here; the components follow in Show. At speed 50 and a frame
        // of 0.02 seconds, a straight shot moves 1 unit closer to its target.
        step.Step(deltaTime);
        projectilesData.Add(step);
    }
}
