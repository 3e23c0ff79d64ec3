/*
 * Copies values between each hero's model and components in every update, so systems that work on
 * components needn't know the model.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Heroes;

/// <summary>Keeps a hero's components and model in step: boosts and health come from the model, the rounds left go to it.</summary>
public sealed class HeroApplySystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;
    [Inject] readonly ComponentStore<DamageProviderComponent> damages;
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
        {
            var model = heroes.Get(hero).model;
            ref var ammo = ref magazines.Get(hero);
            ammo.maxAmmo = model.MaxAmmo;
            // Needs the new maximum from the line above. If it drops from 40 to 30 with 35 rounds
            // left, component and model both end up at 30.
            model.CurrentAmmo = ammo.currentAmmo = Math.Min(ammo.currentAmmo, ammo.maxAmmo);
            damages.Get(hero).damage = model.Damage;
            // Replaces the whole component, so a change made to it elsewhere lasts only until the
            // next update. Lasting changes of health belong in the model.
            healths.Get(hero) = new HealthProviderComponent { currentHealth = model.CurrentHealth, maxHealth = model.MaxHealth };
        }
    }
}
