/*
 * Raises the rounds in a hero's magazine to the requested share of its capacity.
 */
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Abilities fill magazines without a reload. They never take rounds away.</summary>
public sealed class HeroReloadByDemandSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroReloadOnDemandRequest> reloads;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in reloads.Consume())
        {
            ref var ammo = ref magazines.Get(request.HeroId);
            // Half of 25 is cut to 12 rounds; a magazine that already holds 20 keeps them.
            ammo.currentAmmo = Math.Max(ammo.currentAmmo, (int)(request.AmmoPercent.ToFloatUnsafe() * ammo.maxAmmo));
        }
    }
}
