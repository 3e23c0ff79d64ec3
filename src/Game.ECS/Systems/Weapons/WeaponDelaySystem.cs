/*
 * Moves each weapon's spin and currentDelay on by one update. WeaponSystem picks the next delay by
 * the spin and sets currentDelay when it fires, which starts the count here again.
 */
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Counts down the wait between two rounds. Barrels spin up in steady fire and cool down without it.</summary>
public sealed class WeaponDelaySystem : SystemBase
{
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<WeaponShootContinuousMarker> continuous;
    [Inject] readonly ComponentStore<WeaponExtraFireRateComponent> extraRates;

    Filter armed;

    public override void OnAwake() => armed = World.Filter.With<WeaponComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in armed)
        {
            ref var weapon = ref weapons.Get(entity);
            // Reads the marker as the last update left it, since Toggle comes only afterwards.
            var spinChange = continuous.Has(entity) ? weapon.model.SpinSpeed : -weapon.model.CoolingSpeed;
            weapon.spin = Math.Clamp(weapon.spin + spinChange * deltaTime, 0, 1);

            var isWaiting = weapon.currentDelay > 0;
            continuous.Toggle(entity, isWaiting);

            // With 0.05 left, an extra rate of 0.5 and a step of 0.04 this gives -0.01: the delay
            // ends at 0 and 0.01 is overdue, which WeaponSystem takes off the next delay.
            var left = isWaiting ? weapon.currentDelay - (1 + extraRates.Get(entity).extraFireRatePercent) * deltaTime : 0;
            (weapon.currentDelay, weapon.overdue) = (MathF.Max(left, 0), MathF.Max(-left, 0));
        }
    }
}
