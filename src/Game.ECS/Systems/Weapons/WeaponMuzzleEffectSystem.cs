using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Weapons;

/// The flash in front of a barrel.
public sealed class WeaponMuzzleEffectSystem : SystemBase
{
    // Its smoke outlives a flash, so few of them serve all weapons of a kind.
    public const float FlashLifetime = 0.2f;

    const float SpecialLifetime = 2;

    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    public override void OnUpdate(float deltaTime) { }

    public void PlayMuzzle(Entity entity)
    {
        if (weapons.TryGet(entity, out var weapon) && weapon.model.MuzzleEffect is { } flash)
            Show(entity, weapon.projectileSpawnPoint, flash, FlashLifetime);
    }

    /// The flash of an ability's shot.
    public void PlaySpecialMuzzle(Entity entity, string muzzlePrefab)
    {
        if (weapons.TryGet(entity, out var weapon))
            Show(entity, weapon.projectileSpawnPoint, muzzlePrefab, SpecialLifetime);
    }

    // It ends with its owner, whose object may soon be somebody else's.
    void Show(Entity owner, Transform muzzle, string address, float lifetime) =>
        effects.Spawn(muzzle.Position, muzzle.Rotation, address, lifetime, owner, muzzle);
}
