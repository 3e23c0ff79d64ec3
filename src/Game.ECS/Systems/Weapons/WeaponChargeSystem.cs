using Game.ECS.Components.Aiming;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// A held shot gathers strength as long as its weapon aims, and loses all of it when the weapon is lowered.
public sealed class WeaponChargeSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<AimingMarker> aiming;

    Filter charging;

    public override void OnAwake() => charging = World.Filter.With<WeaponComponent>().With<WeaponChargeShootMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in charging)
        {
            ref var weapon = ref weapons.Get(entity);
            weapon.charge = aiming.Has(entity) ? Math.Clamp(weapon.charge + weapon.model.ChargeSpeed * deltaTime, 0, 1) : 0;
        }
    }
}
