/*
 * Checks for each watching unit whether it sees the first visible selected hero, and starts a
 * search if it isn't searching yet. A unit is blind until its delay has run out; after that the
 * check runs every frame and leaves its result in isEnemySight.
 */
using Engine.Physics;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>A sentry that sees the hero begins to search.</summary>
public sealed class UnitsFieldOfViewSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitFieldOfViewComponent> fieldsOfView;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly PhysicsWorld physics;

    Filter watching;
    Filter visibleHeroes;

    public override void OnAwake()
    {
        watching = World.Filter.With<UnitComponent>().With<UnitFieldOfViewComponent>()
            .Without<UnitTriggeredMarker>().Without<UnitShouldBeTriggeredMarker>().Without<UnitDeadMarker>().Build();
        visibleHeroes = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().With<HeroVisibleMarker>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in watching)
        {
            ref var view = ref fieldsOfView.Get(entity);
            if ((view.delayBeforeCheck -= deltaTime) > 0)
                continue;
            ref var unit = ref units.Get(entity);
            view.isEnemySight = !visibleHeroes.IsEmpty && Sees(unit, view, heroes.Get(visibleHeroes.First()).position);
            if (view.isEnemySight && !unit.stateMachine.IsSearchEnemyState())
                unit.stateMachine.StartSearchEnemy(heroes.Get(visibleHeroes.First()).position, visibleHeroes.First(), searchWithoutSight: false);
        }
    }

    bool Sees(in UnitComponent unit, in UnitFieldOfViewComponent view, Vector3 point)
    {
        var way = point - unit.position;
        var distance = way.Length();
        if (distance >= view.radius)
            return false;
        // The angle is that of the whole sector: with 90 the hero must be less than 45 degrees off
        // the forward direction.
        var ahead = Vector3.Dot(transforms.Get(unit.selfEntity).transform.Forward, way.NormalizedOrZero());
        // Rounding can push the product just past 1, where Acos gives NaN and a hero straight
        // ahead would go unseen; hence the clamp. The ray comes last, so it is cast only for a
        // hero within reach and angle.
        return MathF.Acos(Math.Clamp(ahead, -1, 1)) < float.DegreesToRadians(view.angle / 2)
            && !physics.Raycast(view.pointOfView.Position, way, distance, view.blockingMask, out _);
    }
}
