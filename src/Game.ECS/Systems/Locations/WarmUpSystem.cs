using Engine.Hosting;
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.SpecialOrders;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Components.Locations;
using Game.ECS.Systems.Projectiles;
using Game.ECS.Systems.Weapons;
using Velmora.Pools;

namespace Game.ECS.Systems.Locations;

/// <summary>Fills the pools with all that this battle's heroes and enemies may bring onto the street, while the loading screen hides how long that takes.
/// Rows that are missing in the tables are skipped.</summary>
public sealed class WarmUpSystem : SystemBase
{
    const float LongFlight = 100;

    // Enough for the projectiles of one skill, or one effect on each hero of a squad.
    const int SkillEffectsAtOnce = 6;

    // Prefabs that no row of a hero or an enemy names. The number of impacts is that of two shotgun blasts into one wall.
    static readonly (string Address, int Count)[] Common =
    [
        ("prefabs/Effects/Impacts/", 16), ("prefabs/Effects/Units/Crash", 2), ("prefabs/Effects/Tracers/Followed", 1), ("prefabs/Misc/", 2),
        (CoreConstants.Prefabs.HEAL_EFFECT, SkillEffectsAtOnce),
        (CoreConstants.Prefabs.GAIN_ENERGY_EFFECT, SkillEffectsAtOnce),
        (CoreConstants.Prefabs.REPAIR_EFFECT, SkillEffectsAtOnce),
    ];

    [Inject] readonly GameHost host;
    [Inject] readonly GameDef defs;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly UnitsModel units;
    [Inject] readonly WeaponsModel weapons;
    [Inject] readonly AbilitiesModel abilities;

    // The kinds that are done: two kinds may call each other.
    readonly HashSet<string> kinds = [];

    public override void OnAwake()
    {
        foreach (var (start, count) in Common)
            foreach (var address in host.Assets.Addresses("prefabs").Where(address => address.StartsWith(start)))
                Fill(address, count);

        foreach (var (weapon, bearers) in heroes.CurrentSessionPlayerTeam.CountBy(static hero => hero.WeaponKey))
            AddWeapon(weapon, bearers);
        foreach (var hero in heroes.CurrentSessionPlayerTeam)
            AddSkills(skill => skill.heroKey == hero.Key);
        foreach (var key in FindEnemies(locations.Current!))
            AddEnemies(key);
        if (locations.Current!.BeginsUnnoticed && defs.Projectiles.TryGet(CoreConstants.Projectiles.BulletKillCamera, out var followed))
            Fill(followed.prefab, 1);
    }

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose() => kinds.Clear();

    /// <summary>Fills the pools for so many bearers who all fire this weapon without a pause.</summary>
    public void AddWeapon(WeaponModel weapon, int bearers)
    {
        Fill(weapon.MuzzleEffect, RoundsIn(WeaponMuzzleEffectSystem.FlashLifetime));
        if (!defs.Projectiles.TryGet(weapon.ProjectileKey, out var projectile))
            return;
        var shots = (int)weapon.ShotCount.ToFloatUnsafe();
        Fill(projectile.prefab, shots * RoundsIn(LongFlight / projectile.speed));
        Fill(projectile.impactPrefab, shots * RoundsIn(ProjectileSpawnSystem.ImpactLifetime));

        int RoundsIn(float seconds) => bearers * (1 + (int)MathF.Ceiling(seconds / weapon.EndDelay));
    }

    void AddWeapon(string? key, int bearers)
    {
        if (key != null && weapons.TryGet(key, out var weapon))
            AddWeapon(weapon, bearers);
    }

    // A row may name a kind, or a group of which any kind may come. Some spots have a kind of their own.
    IEnumerable<string?> FindEnemies(LocationModel location) => location.IsSpecialOrder
        ? [specialOrders.Current?.BossKey]
        :
        [
            .. location.Def.spawns.Keys,
            .. location.Def.spawns.Keys.SelectMany(units.FindBySpawn).Select(static kind => kind.Key),
            .. host.Scenes.Track<StealthMissionSpawnSpotProvider>().Select(static spot => spot.Value.specificUnit),
        ];

    void AddEnemies(string? key)
    {
        if (key == null || !kinds.Add(key) || !units.TryGet(key, out var kind))
            return;
        var count = kind.IsBoss ? 1 : locations.Current!.MaxSpawnCount;
        Fill(kind.Prefab, count);
        Fill(kind.Def.deathEffectPrefab, count);
        AddWeapon(kind.WeaponKey, count);
        AddSkills(skill => skill.unitKey == key);
        foreach (var (rider, riders) in kind.Def.childUnits.Values.CountBy(static rider => rider))
        {
            AddEnemies(rider);
            if (units.TryGet(rider, out var ridden))
                Fill(ridden.Prefab, count * riders);
        }
    }

    void AddSkills(Func<SkillDef, bool> isTheirs)
    {
        foreach (var ability in abilities.Defs.Items.Where(ability => isTheirs(defs.Skills.Get(ability.skillKey))))
        {
            var cast = defs.AbilityCasts.Get(ability.cast);
            FillAll(1, cast.bodyEffectOnCast, cast.weaponEffectOnCast, cast.bodyEffectOnUse, cast.weaponEffectOnUse);
            Fill(ability.rayEffect, SkillEffectsAtOnce);
            if (cast.projectile != null && defs.Projectiles.TryGet(cast.projectile, out var projectile))
                FillAll(SkillEffectsAtOnce, projectile.prefab, projectile.impactPrefab, projectile.specialMuzzle);
            foreach (var buff in defs.Buffs.Items.Where(buff => buff.key == ability.heroBuff || buff.key == ability.unitBuff || buff.key == ability.projectileBuff))
                FillAll(SkillEffectsAtOnce, buff.bodyEffectPrefab, buff.weaponEffectPrefab, buff.bodyEffectPrefabOnApply, buff.bodyEffectPrefabOnCancel);
            AddEnemies(ability.conjureUnit);
            AddEnemies(ability.castUnit);
        }
    }

    void FillAll(int count, params ReadOnlySpan<string?> addresses)
    {
        foreach (var address in addresses)
            Fill(address, count);
    }

    void Fill(string? address, int count)
    {
        if (!string.IsNullOrEmpty(address))
            GameObjectPool.GetPool(prefabs.Get(address)).Fill(count);
    }
}
