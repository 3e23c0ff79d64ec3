using Engine.Physics;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// <summary>Heroes waste no shots: a weapon fires only while something worth hitting lies within its spread. Hidden heroes fire whenever the player wants,
/// except with a scope: there players also let go of the button because the mouse has reached the edge of the table.</summary>
public sealed class HeroWeaponTargetDetectSystem : SystemBase
{
    const float Reach = 999;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<WeaponNoMissMarker> sure;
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
            if (aiming.Has(hero) && ((hidden.Has(hero) && !withScope.Has(hero)) || weapons.Get(hero).model.ShootAlways || CheckAimTarget(hero)))
                detections.Set(hero, new AimTargetDetectedMarker { aimTargetPosition = aim });
            else
                detections.Remove(hero);
        }
    }

    // Whether a shot of this hero would hit something worth it.
    bool CheckAimTarget(Entity hero)
    {
        ref readonly var weapon = ref weapons.Get(hero);
        var (muzzle, aim) = (weapon.projectileSpawnPoint.Position, targets.Get(hero).targetPosition);
        var spread = sure.Has(hero) ? 0 : weapon.model.AccuracyAngle;
        var radius = Vector3.Distance(muzzle, aim) * MathF.Tan(float.DegreesToRadians(spread)) / 2;
        if (!physics.SphereCast(muzzle, radius, aim - muzzle, Reach, weapon.detectMask, out var hit))
            return false;
        // The player may fire at an enemy's cover. Auto-aim waits until the enemy can be hit.
        return !autoAims.Has(hero) || IsHeldByPlayer(hero) || lines.IsInLineOfFire(hero, hit.Point);
    }

    // The player's trigger reaches friends, too.
    bool IsHeldByPlayer(Entity hero) => selected.Has(hero) && inputs.Get(hero).isHolding;
}
