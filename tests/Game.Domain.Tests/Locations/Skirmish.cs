/*
 * Fights a mission in steps of a tenth of a second, on the game's own models and with its own
 * commands for damage and kills. The constructor enters the battle and arms the squad, and Fight
 * then repeats the same round: perhaps a new enemy, the heroes, the enemies, and last the removal
 * of bodies. Shooter and Enemy hold what the models don't, above all Wait, the seconds until
 * somebody acts again. Nothing here leaves the battle, so that is up to the caller.
 */
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Velmora;
using Velmora.Numerics;

namespace Game.Domain.Tests.Locations;

/// <summary>A battle as a table-top game: nobody moves, shots hit by chance, and nobody uses an ability. It says how hard a mission is, not how it feels.</summary>
sealed class Skirmish
{
    const float Step = 0.1f;
    const float Longest = 300;

    // How far from its middle a body can still be hit, in metres.
    const float BodyRadius = 0.35f;

    // Aim follows a moving target with some delay. At this share the fights here end like real ones in which all heroes aim by themselves.
    const float HeroSkill = 0.8f;
    /// <summary>
    /// A share of the hits and not of the shots.
    /// </summary>
    const float HeadShots = 0.1f;

    // Seconds that a body lies where another one could stand.
    const float DeadTime = 2;
    /// <summary>
    /// Added after a volley that empties the magazine. After any other volley it is UnitPause.
    /// </summary>
    const float UnitReloadTime = 2;
    const float UnitPause = 0.4f;

    readonly PlayedGame game;
    readonly LocationModel location;
    readonly List<Shooter> squad = [];
    readonly List<Enemy> enemies = [];
    /// <summary>
    /// Starts high, so that the first enemy needn't wait for the spawn interval.
    /// </summary>
    float sinceLastSpawn = Longest;

    public Skirmish(PlayedGame game, string locationKey)
    {
        this.game = game;
        game.EnterBattle(locationKey);
        location = game.Get<LocationsModel>().Current!;
        foreach (var hero in Heroes)
            squad.Add(new Shooter(hero) { Ammo = hero.MaxAmmo });
    }

    public float Seconds { get; private set; }

    /// <summary>The share of the squad's health that is left.</summary>
    public double Health => Heroes.Sum(static hero => hero.CurrentHealth.ToDoubleUnsafe()) / Heroes.Sum(static hero => hero.MaxHealth.ToDoubleUnsafe());

    HeroModel[] Heroes => game.Get<HeroesModel>().CurrentSessionPlayerTeam;

    bool IsWon => location.IsCleared;

    /// <summary>Fights to the end and says whether the heroes have won.</summary>
    public bool Fight()
    {
        while (!IsWon && Seconds < Longest && squad.Exists(static shooter => !shooter.Hero.IsDead))
        {
            Seconds += Step;
            SpawnEnemy();
            foreach (var shooter in squad)
                Act(shooter);
            foreach (var enemy in enemies)
                Act(enemy);
            // Bodies are removed after both loops, since a list can't change while it is walked
            // through. Wait runs down here for the dead alone, and until it is over a body still
            // counts against MaxSpawnCount.
            enemies.RemoveAll(static enemy => enemy.Model.IsDead && (enemy.Wait -= Step) <= 0);
        }
        return IsWon;
    }

    void SpawnEnemy()
    {
        // Runs on while the street is full, so a place that becomes free can be filled at once.
        sinceLastSpawn += Step;
        if (sinceLastSpawn <= location.SpawnFrequency || enemies.Count >= location.MaxSpawnCount || location.RemainingUnits < 1)
            return;
        sinceLastSpawn = 0;
        var unit = game.SpawnEnemy();
        var ranges = game.Get<UnitSpawnsModel>().Get(unit.Spawn).PreferredRanges;
        // A group without preferred ranges gets any of the three. The cast relies on 0, 1 and 2
        // being values of WeaponRange.
        var range = ranges.Count > 0 ? ranges[Random(ranges.Count)] : (WeaponRange)Random(3);
        var distance = range switch { WeaponRange.Near => 12, WeaponRange.Mid => 24, _ => 47 };
        // The way in becomes waiting time, while Distance stays fixed. At a speed of 3 and a
        // PrepareFireTime of 1, a unit on foot first acts after 9 / 3 + 1 = 4 seconds.
        var way = unit.IsKamikaze ? 20 : 9;
        enemies.Add(new Enemy(unit, distance) { Wait = way / unit.Speed + unit.PrepareFireTime, Ammo = unit.MaxAmmo });
    }

    // Heroes stand until the magazine is empty, then they reload behind their barricades.
    void Act(Shooter shooter)
    {
        var hero = shooter.Hero;
        if (hero.IsDead || (shooter.Wait -= Step) > 0)
            return;
        shooter.IsCovered = !enemies.Exists(static enemy => !enemy.Model.IsDead);
        // The magazine is full again at once, but Wait holds the hero back, and behind cover,
        // until the reload would be over.
        if (shooter.Ammo == 0)
        {
            shooter.IsCovered = true;
            shooter.Ammo = hero.MaxAmmo;
            shooter.Wait = hero.ReloadTime + hero.Def.aimingTransitionTime;
        }
        // Several shots may fall into one step. With a Wait of -0.07 and a delay of 0.03, the hero
        // shoots at -0.07, -0.04 and -0.01 and stops at 0.02. Ammo ends the loop even if the delay
        // is 0.
        while (!shooter.IsCovered && shooter.Wait <= 0 && shooter.Ammo > 0)
        {
            Shoot(shooter);
            shooter.Ammo--;
            // The longer of the pause and the time to charge. The test for 0 keeps the wait finite
            // for weapons that don't charge.
            shooter.Wait += MathF.Max(hero.Weapon.EndDelay, hero.Weapon.ChargeSpeed > 0 ? 1 / hero.Weapon.ChargeSpeed : 0);
        }
    }

    void Shoot(Shooter shooter)
    {
        var weapon = shooter.Hero.Weapon;
        var standing = enemies.Where(static enemy => !enemy.Model.IsDead);
        // The best range for the weapon comes first, and among equals the nearest enemy. There is
        // no target when an earlier shot of the same step felled the last one, and the round is
        // spent all the same.
        if (standing.MaxBy(enemy => (weapon.GetRangePriority(enemy.Distance), -enemy.Distance)) is not { } target)
            return;
        var damage = weapon.GetScaledDamage(shooter.Hero.Damage, weapon.ChargeSpeed > 0 ? 1 : 0) * weapon.GetRangeDamageMultiplier(target.Distance);
        // Each projectile has its own chance. Those left over when the target falls are lost and
        // don't go to another.
        for (var shot = 0; shot < weapon.ShotCount; shot++)
            if (Chance(HeroSkill * GetHitChance(weapon, target.Distance)))
                Hit(target, damage * (Chance(HeadShots) ? target.Model.CriticalPointMultiplier : 1), shooter.Hero);
    }

    void Hit(Enemy enemy, BigDouble damage, HeroModel hero)
    {
        var unit = enemy.Model;
        // The rest of a volley can still arrive here. Without this check one kill would be counted
        // several times.
        if (unit.IsDead)
            return;
        damage = unit.WithDecrease(unit.WithDefence(unit.WithVulnerability(damage, hero)));
        unit.CurrentHealth = BigDouble.Max(0, unit.CurrentHealth - damage);
        if (!unit.IsDead)
            return;
        // From now on Wait measures how long the body lies.
        enemy.Wait = DeadTime;
        game.Execute(new UpdateLocationCountersCommand(unit.Guid));
        game.Execute(new ReturnUnitCommand(unit.Guid));
    }

    void Act(Enemy enemy)
    {
        var unit = enemy.Model;
        if (unit.IsDead || (enemy.Wait -= Step) > 0)
            return;
        if (unit.IsKamikaze)
        {
            foreach (var shooter in squad)
                game.Execute(new ApplyDamageToHeroCommand(shooter.Hero.Guid, unit.Damage, IsCovered: false));
            // Ten times its health, so that reductions don't save it, and by way of Hit, so that
            // its end is counted like any other kill.
            Hit(enemy, unit.MaxHealth * 10, squad[0].Hero);
            return;
        }

        // Some have riders who shoot for them, and nobody rides here.
        if (unit.WeaponKey == null)
            return;
        var weapon = game.Get<WeaponsModel>().Get(unit.WeaponKey);
        var targets = squad.FindAll(static shooter => !shooter.Hero.IsDead);
        // The first shot comes at once, hence the 1: a FireTime of 1 and a StartDelay of 0.3 give
        // 3 + 1 = 4 shots, or 2 if no more are left in the magazine.
        var shots = Math.Min(enemy.Ammo, (int)(unit.FireTime / weapon.StartDelay) + 1);
        for (var shot = 0; shot < shots && targets.Count > 0; shot++)
            if (Chance(GetHitChance(weapon, enemy.Distance)))
                Hit(targets[Random(targets.Count)], unit);
        enemy.Ammo -= shots;
        enemy.Wait = unit.FireTime + unit.PrepareFireTime + (enemy.Ammo > 0 ? UnitPause : UnitReloadTime);
        if (enemy.Ammo == 0)
            enemy.Ammo = unit.MaxAmmo;
    }

    void Hit(Shooter shooter, AliveUnitModel unit)
    {
        // Cover helps as long as the barricade stands. After that the hero takes the full damage.
        var isCovered = shooter.IsCovered && !shooter.Hero.IsBarricadeDestroyed;
        game.Execute(new ApplyDamageToHeroCommand(shooter.Hero.Guid, isCovered ? unit.BarricadeDamage : unit.Damage, isCovered));
    }

    /// <summary>
    /// The angle in degrees under which the target's radius is seen, as a share of the weapon's
    /// AccuracyAngle. At a distance of 12 and without a DamageRadius, 0.35 is seen under about 1.67
    /// degrees, so an angle of 4 gives a chance of 0.42. At 24 it is about half of that.
    /// </summary>
    static float GetHitChance(WeaponModel weapon, float distance)
    {
        var size = MathF.Atan((BodyRadius + weapon.DamageRadius) / distance) * 180 / MathF.PI;
        return MathF.Min(1, size / weapon.AccuracyAngle);
    }

    /// <summary>
    /// NextSingle stays below 1, so a chance of 1 is sure to hit and one of 0 is sure to miss.
    /// </summary>
    static bool Chance(float chance) => RandomUtils.Source.NextSingle() < chance;

    static int Random(int count) => RandomUtils.Source.Next(count);

    sealed class Shooter(HeroModel hero)
    {
        public HeroModel Hero => hero;
        public int Ammo { get; set; }
        public float Wait { get; set; }
        public bool IsCovered { get; set; } = true;
    }

    sealed class Enemy(AliveUnitModel model, float distance)
    {
        public AliveUnitModel Model => model;
        public float Distance => distance;
        public int Ammo { get; set; }
        /// <summary>
        /// First the way in, then the pauses between volleys, and after death the time that the
        /// body lies.
        /// </summary>
        public float Wait { get; set; }
    }
}
