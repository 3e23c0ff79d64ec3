using Engine.Hosting;
using Game.Domain.Heroes;
using Game.Domain.Projectiles;
using Game.Domain.Weapons;
using Game.ECS.Systems.Projectiles;
using Velmora.Pools;

namespace Game.ECS.Systems.Weapons;

/// Makes the flashes, tracers and sparks of a battle behind its loading screen, so that no shot has to wait for them.
public sealed class WeaponsWarmUpSystem : SystemBase
{
    const string Impacts = "prefabs/Effects/Impacts/";

    // Two blasts of a shotgun into one wall.
    const int ImpactsAtOnce = 16;

    const float LongFlight = 100;

    [Inject] readonly GameHost host;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly ProjectilesModel projectiles;

    public override void OnAwake()
    {
        foreach (var bearers in heroes.CurrentSessionPlayerTeam.CountBy(static hero => hero.Weapon))
            WarmUp(bearers.Key, bearers.Value);
        foreach (var address in host.Assets.Addresses("prefabs").Where(static address => address.StartsWith(Impacts)))
            Fill(address, ImpactsAtOnce);
    }

    public override void OnUpdate(float deltaTime) { }

    /// Enough for so many who all fire this weapon without a pause.
    public void WarmUp(WeaponModel weapon, int bearers)
    {
        var projectile = projectiles.Get(weapon.ProjectileKey);
        var shots = (int)weapon.ShotCount.ToFloatUnsafe();
        Fill(weapon.MuzzleEffect, RoundsIn(WeaponMuzzleEffectSystem.FlashLifetime));
        Fill(projectile.Prefab, shots * RoundsIn(LongFlight / projectile.Speed));
        Fill(projectile.ImpactPrefab, shots * RoundsIn(ProjectileSpawnSystem.ImpactLifetime));

        int RoundsIn(float seconds) => bearers * (1 + (int)MathF.Ceiling(seconds / weapon.EndDelay));
    }

    void Fill(string? address, int count)
    {
        if (address != null)
            GameObjectPool.GetPool(prefabs.Get(address)).Fill(count);
    }
}
