using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Eases each projectile to the speed that it should have at this point of its way.</summary>
public sealed class ProjectileSpeedSystem : SystemBase
{
    const float CurveEaseSpeed = 25;

    // While the camera goes with a bullet, everything that flies keeps the same pace.
    const float KillCameraSpeed = 50;

    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileSpeedCurveComponent> curves;
    [Inject] readonly ComponentStore<HeroKillCameraProjectileMarker> followed;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> speeds;

    Filter flying;

    public override void OnAwake() => flying = World.Filter.With<ProjectileComponent>().With<DesiredSpeedComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in flying)
        {
            ref var speed = ref speeds.Get(entity).value;
            if (followed.Has(entity))
            {
                speed = KillCameraSpeed;
                continue;
            }
            ref readonly var projectile = ref projectiles.Get(entity);
            var (factor, easeSpeed) = curves.TryGet(entity, out var authored)
                ? (authored.curve.At(projectile.travel), CurveEaseSpeed)
                : (Factor(projectile), 1 / projectile.model.Snappiness);
            speed = float.Lerp(speed, projectile.model.Speed * factor, Smoothing.Share(easeSpeed, deltaTime));
        }
    }

    // A slowdown of 1 is none, wherever the table lets it begin and end.
    static float Factor(in ProjectileComponent projectile)
    {
        var model = projectile.model;
        var isSlowed = model.Slowdown != 1 && projectile.travel >= model.SlowdownStart && projectile.travel <= model.SlowdownEnd;
        return isSlowed ? model.Slowdown : 1 + projectile.additionalSpeedMultiplier;
    }
}
