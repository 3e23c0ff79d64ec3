/*
 * The unit's model is the source here: each update overwrites the health, damage and fire rate
 * components from it. A value written straight to those components lasts until the next run at
 * most, so a lasting change has to be made in the model.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Units;

/// <summary>Copies what hits and buffs have made of each enemy's numbers to where the other systems read them.</summary>
public sealed class UnitsApplySystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;
    [Inject] readonly ComponentStore<DamageProviderComponent> damages;
    [Inject] readonly ComponentStore<WeaponExtraFireRateComponent> fireRates;

    Filter unitsFilter;

    public override void OnAwake() => unitsFilter = World.Filter.With<UnitComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in unitsFilter)
        {
            var model = units.Get(entity).model;
            healths.Get(entity) = new HealthProviderComponent { currentHealth = model.CurrentHealth, maxHealth = model.MaxHealth };
            damages.Get(entity).damage = model.Damage;
            // The fire rate component is optional. Health and damage are fetched without a check,
            // so units are expected to have both.
            if (fireRates.Has(entity))
                fireRates.Get(entity).extraFireRatePercent = model.UnitExtraFireRatePercent;
        }
    }
}
