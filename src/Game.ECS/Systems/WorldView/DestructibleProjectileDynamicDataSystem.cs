/*
 * Supplies the filter and the values for the marks, while the base class publishes and withdraws
 * their data. A projectile loses its mark once DestructibleDestroyedMarker takes it out of the
 * filter.
 */
using Engine.Reactive;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// <summary>Marks the projectiles that can be shot down.</summary>
public sealed class DestructibleProjectileDynamicDataSystem : EntityDynamicDataSystem<ShootTargetUiDynamicData>
{
    [Inject] readonly ComponentStore<PositionComponent> positions;

    protected override int UsualCount => 16;

    protected override FilterBuilder Owners =>
        World.Filter.With<ProjectileComponent>().With<PositionComponent>().With<DestructibleShootTargetMarker>().Without<DestructibleDestroyedMarker>();

    protected override ShootTargetUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, ShootTargetUiDynamicData data)
    {
        data.WorldPos = positions.Get(entity).position;
        // Measured from the main camera, which the base class has checked before it calls Write.
        data.Distance.Value = DistanceTo(data.WorldPos);
    }
}
