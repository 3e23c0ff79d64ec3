using Game.ECS.Components.Common;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Effects;
using Velmora.Pools;

namespace Game.ECS.Systems.Weapons;

/// <summary>The flash in front of a barrel.</summary>
public sealed class WeaponMuzzleEffectSystem : SystemBase
{
    // Seconds until the object of a flash can be used again. Its smoke fades without it, so a few objects serve all weapons of a kind.
    public const float FlashLifetime = 0.2f;

    const float SpecialLifetime = 2;

    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<LifetimeComponent> lifetimes;

    public override void OnUpdate(float deltaTime) { }

    // It ends with its owner, whose object may soon be somebody else's.
    public void PlayMuzzle(Entity entity)
    {
        if (weapons.TryGet(entity, out var weapon) && weapon.model.MuzzleEffect is { } flash)
            effects.Spawn(weapon.projectileSpawnPoint.Position, weapon.projectileSpawnPoint.Rotation, flash, FlashLifetime, entity, weapon.projectileSpawnPoint);
    }

    /// <summary>The flash of an ability's shot. It burns out even if its owner falls.</summary>
    public void PlaySpecialMuzzle(Entity entity, string muzzlePrefab)
    {
        if (!weapons.TryGet(entity, out var weapon))
            return;
        var (muzzle, flash) = (weapon.projectileSpawnPoint, World.CreateEntity());
        objects.Set(flash, new() { gameObject = GameObjectPool.Instantiate(prefabs.Get(muzzlePrefab), muzzle.Position, muzzle.Rotation, muzzle.Object) });
        lifetimes.Set(flash, new() { lifetime = SpecialLifetime });
    }
}
