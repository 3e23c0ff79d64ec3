using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Units;

/// <summary>An enemy lets a charged shot go as soon as it is full, but not in the pause between two bursts.</summary>
public sealed class UnitWeaponAutoChargeSystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<UnitFiringComponent> firing;
    [Inject] readonly ComponentStore<WeaponChargeReadyMarker> ready;

    Filter charging;

    public override void OnAwake() => charging = World.Filter.With<UnitFiringComponent>().With<WeaponChargeShootMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in charging)
            if (firing.Get(entity).delayAfterBurst <= 0)
                ready.Toggle(entity, weapons.Get(entity).charge >= 1);
    }
}
