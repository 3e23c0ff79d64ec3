using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>A held shot gathers strength as long as its weapon aims, and loses all of it when the weapon is lowered. In a scope it does so while the breath is held.</summary>
public sealed class WeaponChargeSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter charging;

    public override void OnAwake() => charging = World.Filter.With<WeaponComponent>().With<WeaponChargeShootMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in charging)
        {
            ref var weapon = ref weapons.Get(entity);
            weapon.charge = aiming.Has(entity) && !IsBreathing(entity) ? Math.Clamp(weapon.charge + weapon.model.ChargeSpeed * deltaTime, 0, 1) : 0;
        }
    }

    // The shot of a released button is still on its way to the muzzle.
    bool IsBreathing(Entity entity) => withScope.Has(entity) && !inputs.Get(entity).isHolding && !releases.Has(entity);
}
