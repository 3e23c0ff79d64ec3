/*
 * Marks everything that flies for as long as any entity carries HeroKillCameraTargetComponent, and
 * unmarks it once none does; ProjectileSpeedSystem holds marked projectiles at one constant speed,
 * so none gains on another.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;

namespace Game.ECS.Systems.Projectiles;

/// <summary>While the camera goes with one bullet, no other may overtake it.</summary>
public sealed class ProjectileKillCameraSlowdownSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroKillCameraProjectileMarker> followed;

    Filter victims;
    Filter flying;

    public override void OnAwake()
    {
        victims = World.Filter.With<HeroKillCameraTargetComponent>().Build();
        flying = World.Filter.With<ProjectileComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var projectile in flying)
            followed.Toggle(projectile, !victims.IsEmpty);
    }
}
