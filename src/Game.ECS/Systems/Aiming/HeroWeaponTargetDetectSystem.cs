using Engine.Physics;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// Heroes waste no shots: a weapon fires only while something worth hitting lies within its spread.
public sealed class HeroWeaponTargetDetectSystem : SystemBase
{
    const float Reach = 999;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;
    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<AimTargetDetectedMarker> detections;

    Filter armed;

    public override void OnAwake() => armed = World.Filter.With<AimTargetComponent>().With<WeaponComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in armed)
        {
            var aim = targets.Get(hero).targetPosition;
            if (aiming.Has(hero) && HasTarget(hero, weapons.Get(hero), aim))
                detections.Set(hero, new AimTargetDetectedMarker { aimTargetPosition = aim });
            else
                detections.Remove(hero);
        }
    }

    bool HasTarget(Entity hero, in WeaponComponent weapon, Vector3 aim)
    {
        if (weapon.model.ShootAlways)
            return true;
        var muzzle = weapon.projectileSpawnPoint.Position;
        var radius = Vector3.Distance(muzzle, aim) * MathF.Tan(float.DegreesToRadians(weapon.model.AccuracyAngle)) / 2;
        if (!physics.SphereCast(muzzle, radius, aim - muzzle, Reach, weapon.detectMask, out var hit))
            return false;
        // The player may hammer at an enemy's cover. Auto-aim waits for him to show himself.
        return !autoAims.Has(hero) || lines.IsInLineOfFire(hero, hit.Point);
    }
}
