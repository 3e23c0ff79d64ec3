/*
 * Checks the magazine of heroes who are idle in cover with no aiming transition under way. At half
 * or less, a roll on the hero's chance either fills it on the spot or moves the hero to the
 * reloading state, which HeroCoverReloadingStateSystem then runs.
 */
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero who is all the way down reloads if it is worth it.</summary>
public sealed class HeroCoverIdleStateSystem : SystemBase
{
    // Half a magazine is the point where waiting costs more than reloading.
    const float ReloadAt = 0.5f;

    [Inject] readonly EventChannel<WeaponInstantReloadEvent> instantReloads;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;

    Filter down;

    public override void OnAwake() =>
        down = World.Filter.With<HeroComponent>().With<WeaponAmmoComponent>().With<HeroStates.Cover.Idle>().Without<AimingTransitionMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in down)
        {
            ref var ammo = ref magazines.Get(entity);
            // With a maximum of 30, a hero waits at 16 rounds and reloads at 15.
            if (ammo.currentAmmo > ReloadAt * Math.Max(ammo.maxAmmo, 1))
                continue;

            ref var hero = ref heroes.Get(entity);
            if (RandomUtils.Roll(hero.model.InstantReloadChance))
                ReloadInstantly(entity, ref ammo);
            else
                hero.stateMachine.StartReloading();
        }
    }

    void ReloadInstantly(Entity hero, ref WeaponAmmoComponent ammo)
    {
        ammo.currentAmmo = ammo.maxAmmo;
        // No reloading state is entered on this path, so the event is what brings the closing
        // sound.
        instantReloads.NextFrame(new WeaponInstantReloadEvent(hero));
    }
}
