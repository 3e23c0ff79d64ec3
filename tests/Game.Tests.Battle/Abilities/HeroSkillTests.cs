/*
 * Tries hero skills one by one in a simulated battle and compares what they do with the numbers
 * they promise. The Promises table gives each skill key a hero, a tier and a check; the main test
 * takes one key at a time, prepares a PracticeRange for it, runs the check and then waits for the
 * battle to calm down. Another test compares the table with the game's own skills, so a new hero
 * skill needs an entry here. The checks lean on shared helpers that cast at a row of enemies, let
 * the heroes shoot or damage barricades, and then compare ratios within a tolerance.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Skills;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Buffs;
using Game.ECS.Events.Units;
using Velmora.Numerics;

namespace Game.Tests.Battle.Abilities;

/// <summary>Every skill of every hero does what its text says.</summary>
public sealed partial class HeroSkillTests
{
    // The tier is the one in which the skill comes, or the last one where its text is about numbers that have grown.
    static readonly Dictionary<string, (string Hero, int Tier, Action<PracticeRange> Check)> Promises = new()
    {
        ["ThrowGrenade"] = (PracticeRange.John, 5, range => ThrowsGrenade(range, shots: 16, reaches: 1)),
        ["BiggerPockets"] = (PracticeRange.John, 14, range => ThrowsGrenade(range, shots: 26, reaches: 2)),
        ["UpTheSleeve"] = (PracticeRange.John, 9, HasAnotherMagazine),
        ["BulkMail"] = (PracticeRange.John, 7, ScattersGrenades),
        ["RepairDrone"] = ("Hero_Girl_17", 5, range => Repairs(range, 0.2)),
        ["SpareMagazines"] = ("Hero_Girl_17", 6, FillsMagazines),
        ["Overtime"] = ("Hero_Girl_17", 7, range => StrikesEvery(range, seconds: 6, shots: 6)),
        ["Firecrackers"] = ("Hero_Lolly_Quin", 5, range => Stuns(range, seconds: 1.5f)),
        ["LongerString"] = ("Hero_Lolly_Quin", 6, range => Stuns(range, seconds: 1.8f)),
        ["SeeingStars"] = ("Hero_Lolly_Quin", 9, WeakensTheStunned),
        ["PartyCrashers"] = ("Hero_Lolly_Quin", 7, SetsOffMoreCrackers),
        ["LongBurst"] = ("Hero_Marta", 5, SpinsUp),
        ["WarmBarrel"] = ("Hero_Marta", 14, SpinsOn),
        ["BoilingPoint"] = ("Hero_Marta", 7, BoilsAtFullSpeed),
        ["DeadlyBlow"] = ("Hero_Veil", 5, range => ShootsThrough(range, enemies: 4)),
        ["StillBreath"] = ("Hero_Veil", 6, range => ShootsThrough(range, enemies: 5)),
        ["DeepBreath"] = ("Hero_Veil", 9, HealsByHarm),
        ["OutOfSight"] = ("Hero_Veil", 7, CannotBeFound),
        ["BurningRocket"] = ("Hero_Fuse", 5, Burns),
        ["SecondFuse"] = ("Hero_Fuse", 14, SendsASecondRocket),
        ["GrandOpening"] = ("Hero_Fuse", 7, FansOutFireworks),
        ["FirstAid"] = ("Hero_Noor", 5, HealsTheWeakestTwo),
        ["ThickBandages"] = ("Hero_Noor", 6, ShieldsTheHealthy),
        ["OnHerRounds"] = ("Hero_Noor", 9, HealsWithEveryTwentiethHit),
        ["NotOnMyWatch"] = ("Hero_Noor", 7, TurnsOneDeadlyBlowAside),
        ["StandBehindMe"] = ("Hero_Wallis", 5, TakesHitsForOthers),
        ["PolishedArmour"] = ("Hero_Wallis", 6, ThrowsHitsBack),
        ["SecondWind"] = ("Hero_Wallis", 9, RecoversWhenLow),
        ["BuildsCharacter"] = ("Hero_Wallis", 7, ShieldsHimselfWithWhatHeTook),
        ["ForceField"] = ("Hero_Otto", 5, ShieldsEveryone),
        ["ShortCircuit"] = ("Hero_Otto", 6, ShocksWhoeverHitsHim),
        ["OffAndOnAgain"] = ("Hero_Otto", 7, RestartsOnce),
        ["HardCrust"] = ("Hero_Baker", 5, HardensBarricades),
        ["FreshBread"] = ("Hero_Baker", 6, HealsBehindTheCrust),
        ["FlourCloud"] = ("Hero_Baker", 7, WeakensTheirFire),
        ["FalconMark"] = ("Hero_Kestrel", 5, MarksTheThreeMostDangerous),
        ["SeeThere"] = ("Hero_Kestrel", 6, MarksByShots),
        ["FalconDive"] = ("Hero_Kestrel", 7, range => StrikesEvery(range, seconds: 12, shots: 1.5)),
        ["Rhythm"] = ("Hero_Sefu", 5, BeatsTheDrum),
        ["ThirdBeat"] = ("Hero_Sefu", 5, DoublesEveryThirdShot),
        ["EverybodyDance"] = ("Hero_Sefu", 6, HurriesTheOthers),
        ["LastBeat"] = ("Hero_Sefu", 7, EndsWithABang),
        ["RousingShout"] = ("Hero_Grandma", 5, Revives),
        ["DeepApron"] = ("Hero_Grandma", 6, ReloadsInstantly),
        ["ShameOnYou"] = ("Hero_Grandma", 7, ShamesWhoeverHitsAFriend),
        ["PaperPlanes"] = ("Hero_Pilot", 5, range => AssertHits(range, CastAtRow(range, 3), count: 6, shots: 6.2)),
        ["ReturnFlight"] = ("Hero_Pilot", 6, FliesOnAfterAKill),
        ["AceOfTheStreet"] = ("Hero_Pilot", 7, CallsPlanesForHeadShots),
        ["RaiseWalls"] = ("Hero_Mason", 5, RaisesFallenBarricades),
        ["PutItBack"] = ("Hero_Mason", 6, PutsOneBarricadeBack),
        ["FlyingBricks"] = ("Hero_Mason", 7, ThrowsBricksOfAFallenBarricade),
        ["Overcharge"] = ("Hero_Professor", 5, ChargesTheOthers),
        ["HummingCoil"] = ("Hero_Professor", 6, ChargesTheOthersBitByBit),
        ["ChainReaction"] = ("Hero_Professor", 7, StrikesHarderAndHarder),
    };

    /// <summary>
    /// Hands over only the keys, so that every skill is a test case with a readable name; the test
    /// looks up the rest in Promises.
    /// </summary>
    public static TheoryData<string> Skills => [.. Promises.Keys];

    [Theory]
    [MemberData(nameof(Skills))]
    public void A_skill_keeps_its_promise_and_leaves_nothing_behind(string skill)
    {
        // The burst comes with tier 7 alone: OutOfSight is tried with it, while BiggerPockets at
        // tier 14 goes without.
        using var range = new PracticeRange(Promises[skill].Hero, Promises[skill].Tier, hasBurst: Promises[skill].Tier == 7);

        Promises[skill].Check(range);

        // Some skills begin again every few seconds, so there need only be a moment of peace.
        range.AllowShooting(false);
        // The hero must be out of the ability state, and casts, running abilities and timed
        // effects must all be at zero in the same frame. A leftover that never goes away ends in a
        // timeout.
        range.Game.RunUntil(() => !range.Has<HeroStates.Ability>(range.Hero)
            && range.All<AbilityOwnerCastMarker>().Length + range.All<AbilityExecutingTimeMarker>().Length + range.All<TimedEffectComponent>().Length == 0);
        // An error collected during the battle fails the skill even if its numbers were right.
        Assert.Empty(range.Game.Errors);
    }

    [Fact, Trait("Checks", "Content")]
    public void No_skill_is_without_its_promise()
    {
        using var game = new WholeGame();
        // Skills without a hero are left out. What remains after taking away the keys of Promises
        // has no check yet.
        var untried = game.Get<SkillsModel>().Values.Where(skill => skill.HeroKey != null).Select(skill => skill.Key).Except(Promises.Keys);
        // Points to the line in the configuration where the untried skill is defined, so the
        // message leads straight to it.
        Faults.AssertNone(untried.Select(static skill => $"{Faults.PlaceOf("Configs/main/skills", $"key: \"{skill}\"")}: HeroSkillTests needs a line that tries what '{skill}' promises"));
    }

    [Theory]
    [InlineData(PracticeRange.John)]
    [InlineData("Hero_Fuse")]
    public void A_grenade_or_a_rocket_flies_without_a_line_to_its_target(string hero)
    {
        using var range = new PracticeRange(hero);
        range.Add(z: 12);
        range.BeginCast(range.Hero);
        // Without this first wait, the next condition would be true at once, before anything had
        // been launched.
        range.Game.RunUntil(() => range.All<ProjectileComponent>().Length > 0, seconds: 5);
        // The last argument runs before each frame, so a ray at any moment of the flight fails the
        // test.
        range.Game.RunUntil(() => range.All<ProjectileComponent>().Length == 0, seconds: 5, () => Assert.Empty(range.All<RayEffectActiveMarker>()));
    }

    [Theory]
    [InlineData(PracticeRange.John, 12)]
    [InlineData(PracticeRange.John, 30)]
    [InlineData("Hero_Fuse", 12)]
    [InlineData("Hero_Fuse", 30)]
    public void A_blast_lands_where_it_was_aimed_and_is_wide_enough_for_runners(string hero, float distance)
    {
        using var range = new PracticeRange(hero);
        var runner = range.Add("Desert_1_Runner", z: distance);
        // The place is noted before the cast, because the runner moves on while the projectile is
        // under way.
        var aim = range.PlaceOf(runner);
        range.BeginCast(range.Hero);
        range.Game.RunUntil(() => range.All<ProjectileComponent>().Length > 0, seconds: 5);
        var landing = range.Get<ProjectileComponent>(range.All<ProjectileComponent>().Single()).targetPosition;
        Assert.Equal(aim + PositionComponent.AboveFeet, landing);

        // Health below 1e6 is the sign that the blast has reached the runner.
        range.Game.RunUntil(() => range.EnemyOf(runner).CurrentHealth < 1e6, seconds: 2);
        // At least 2 proves that the runner had really left the spot aimed at, and at most 8
        // limits how far the blast may have to reach.
        Assert.InRange(Vector3.Distance(landing, range.PlaceOf(runner)), 2, 8);
    }

    static void ThrowsGrenade(PracticeRange range, double shots, int reaches)
    {
        // The order matters: the first ones, as many as reaches says, must be hit along with the
        // marksman, and the one at the back must not.
        Entity[] others = [range.Add(x: 2), range.Add(x: 4.8f), range.Add(z: 12)];
        var marksman = range.Add("Desert_1_Marksman", x: -1.5f);
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        // Sets are compared because the order of the hits does not matter. Together with the count
        // below, this means one hit for each enemy.
        Assert.Equal(others[..reaches].Append(marksman).ToHashSet(), hits.Select(hit => hit.UnitId).ToHashSet());
        AssertHits(range, hits, reaches + 1, shots);
        Assert.Equal(0, range.Model.Energy);
    }

    static void Repairs(PracticeRange range, double share)
    {
        // A hit of 0.6 leaves 0.4 of each barricade, so a share of 0.2 has to bring it to 0.6.
        foreach (var hero in range.Heroes)
            HitBarricade(range, hero, 0.6);
        range.Cast();
        Assert.All(range.Heroes, hero => AssertNear(0.4 + share, BarricadeOf(range, hero)));
    }

    static void FillsMagazines(PracticeRange range)
    {
        foreach (var hero in range.Heroes)
            range.Get<WeaponAmmoComponent>(hero).currentAmmo = 1;
        range.Cast();
        // The cast to int rounds down: with a magazine of 12, 0.4 of it is 4.8, and 4 rounds are
        // enough.
        Assert.All(range.Heroes, hero => Assert.True(range.Get<WeaponAmmoComponent>(hero).currentAmmo >= (int)(0.4 * range.ModelOf(hero).MaxAmmo)));
    }

    static void Stuns(PracticeRange range, float seconds)
    {
        var enemy = range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        var ends = range.Watch<BuffExpiredEvent>();
        range.Cast();
        AssertHits(range, hits, count: 6, shots: 1.1);
        // Closes in on the length from both sides: a stun of 1.5 seconds must still hold after 1.2
        // and have run out once 1.5 have passed.
        range.Game.Run(seconds - 0.3f);
        Assert.Equal(["buff_Stunned"], range.BuffsOn(enemy));
        Assert.Equal(0, range.EnemyOf(enemy).Damage);
        range.Game.Run(0.3f);
        Assert.Single(ends);
    }

    static void SpinsUp(PracticeRange range)
    {
        // A nearly empty magazine shows that the cast also fills it up.
        range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo = 1;
        var usual = range.Model.Weapon.StartDelay;
        range.Cast();
        Assert.Equal(range.Model.MaxAmmo, range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo);
        AssertNear(0.8, range.Model.Weapon.StartDelay / usual);
    }

    static void SpinsOn(PracticeRange range)
    {
        var usual = range.Model.Weapon.StartDelay;
        // Without a cast, ten hits must leave no buff on the hero.
        Shoot(range, 10);
        Assert.Empty(range.BuffsOn(range.Hero));
        range.Cast();
        Shoot(range, 20);
        // This is less than the 0.8 that SpinsUp expects right after a cast, so the shooting
        // itself must have shortened the delay further.
        Assert.True(range.Model.Weapon.StartDelay < 0.7 * usual);
    }

    static void ShootsThrough(PracticeRange range, int enemies)
    {
        var hits = CastAtRow(range, 6);
        Assert.Equal(enemies, hits.Count);
        // Each enemy in the row takes 0.8 of what the one before took: 10, 8, 6.4 and 5.12 times
        // the hero's damage. Those beyond the given number are not hit at all.
        foreach (var (i, hit) in hits.Index())
            AssertNear(10 * Math.Pow(0.8, i), hit.RawAmount / range.Model.Damage);
        Assert.Distinct(hits.Select(hit => hit.UnitId));
    }

    static void Burns(PracticeRange range)
    {
        AssertHits(range, CastAtRow(range, 4), count: 4, shots: 2);
        // All four enemies are hit, but only three of them burn.
        Assert.Equal(3, range.All<UnitComponent>().Count(unit => range.BuffsOn(unit).Contains("buff_Burning")));
    }

    static void SendsASecondRocket(PracticeRange range)
    {
        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        for (var i = 0; i < 10; i++)
            range.Cast();
        // One rocket for each cast would make 10 hits and two would make 20. The range between
        // leaves room for chance and still shows that the second one comes now and then.
        Assert.InRange(hits.Count, 12, 19);
    }

    static void HealsTheWeakestTwo(PracticeRange range)
    {
        var squad = range.Heroes[..3].Select(range.ModelOf).ToArray();
        // The three start at 0.5, 0.4 and 0.3. The two weakest gain 0.3 each and end at 0.7 and
        // 0.6, while the first stays as he was.
        foreach (var (i, hero) in squad.Index())
            hero.CurrentHealth = hero.MaxHealth * (0.5 - 0.1 * i);
        range.Cast();
        Assert.All(squad.Zip([0.5, 0.7, 0.6]), hero => AssertNear(hero.Second, hero.First.HealthRatio, 0.03));
        range.Game.Run(5.5f);
        // The healing goes on after the cast, from about 0.6 to above 0.72 within five and a half
        // seconds.
        Assert.True(squad[2].HealthRatio > 0.72);
    }

    static void TakesHitsForOthers(PracticeRange range)
    {
        var enemy = range.Add();
        range.Cast();
        Assert.Equal(range.Hero, range.Get<UnitTauntedMarker>(enemy).targetEntityId);
        var friend = range.ModelOf(range.Friends[0]);
        range.Hurt(range.Friends[0], 100);
        // Of 100 points the friend feels about 40. The rest goes to the hero, whose health or
        // barricade must show it.
        AssertNear(40, friend.MaxHealth - friend.CurrentHealth, 3);
        Assert.True(range.Model.HealthRatio < 1 || BarricadeOf(range, range.Hero) < 1);
    }

    static void ShieldsEveryone(PracticeRange range)
    {
        range.Cast();
        // The shield of every hero is measured against the caster's maximum health, not against
        // their own.
        Assert.All(range.Heroes, hero => AssertNear(0.2, range.ModelOf(hero).CurrentForceField / range.Model.MaxHealth));
        Assert.All(range.Heroes, hero => AssertNear(0.1, range.ModelOf(hero).Resist));
    }

    static void HardensBarricades(PracticeRange range)
    {
        // Repairs leaves the barricades at 0.4 + 0.15 = 0.55. A blow of 0.5 then takes only 0.3
        // away, so 0.25 is left.
        Repairs(range, 0.15);
        HitBarricade(range, range.Friends[0], 0.5);
        AssertNear(0.25, BarricadeOf(range, range.Friends[0]));
    }

    static void MarksTheThreeMostDangerous(PracticeRange range)
    {
        Entity[] enemies = [range.Add("Desert_1_Medic"), range.Add(x: 1), range.Add("Desert_1_Marksman", x: 2), range.Add("Desert_1_Grenadier", x: -1)];
        range.Cast();
        // Zip pairs by position, so the numbers must keep the order of the enemies. The medic
        // comes first and is the one left unmarked.
        Assert.All(enemies.Zip([0, 0.3, 0.3, 0.3]), enemy => AssertNear(enemy.Second, range.Get<UnitComponent>(enemy.First).model.VulnerabilityPercent));
    }

    static void BeatsTheDrum(PracticeRange range)
    {
        range.Cast();
        // The buff has to last at least this long, and the exact list allows no second one beside
        // it.
        range.Game.Run(9.5f);
        Assert.Equal(["buff_Rhythm"], range.BuffsOn(range.Hero));
    }

    static void DoublesEveryThirdShot(PracticeRange range)
    {
        // The largest of six ordinary hits is the measure, so that a doubled shot stands out
        // clearly.
        var usual = Shoot(range, 6).Max(hit => hit.RawAmount);
        range.Cast();
        var hits = Shoot(range, 21);
        Assert.InRange(hits.Count(hit => hit.RawAmount > 1.9 * usual), 5, 10); // seven, but for those that miss
    }

    static void Revives(PracticeRange range)
    {
        var fallen = range.Friends[0];
        range.Hurt(fallen, 1e6);
        range.Game.Run(2);
        range.Cast();
        AssertNear(0.4, range.ModelOf(fallen).HealthRatio);
        // The same blow now strikes everyone. Only the hero who has been raised before may stay
        // dead; the others have to come through it.
        foreach (var hero in range.Heroes)
            range.Hurt(hero, 1e6);
        Assert.Equal([fallen], range.All<HeroDeadMarker>());
    }

    static void RaisesFallenBarricades(PracticeRange range)
    {
        HitBarricade(range, range.Hero, 1); // this hero raises their own barricade without the skill
        HitBarricade(range, range.Friends[0], 1);
        range.Cast();
        AssertNear(0.15, BarricadeOf(range, range.Friends[0]));
    }

    static void PutsOneBarricadeBack(PracticeRange range)
    {
        foreach (var friend in range.Friends)
            HitBarricade(range, friend, 1);
        // The barricades fall one after another, and only the first is put back. The second stays
        // down until the skill is ready again.
        AssertNear(0.5, BarricadeOf(range, range.Friends[0]));
        AssertNear(0, BarricadeOf(range, range.Friends[1]));
        // After 25 seconds the skill works once more, this time for the hero's own barricade.
        range.Game.Run(25);
        HitBarricade(range, range.Hero, 1);
        AssertNear(0.5, BarricadeOf(range, range.Hero));
    }

    static void ChargesTheOthers(PracticeRange range)
    {
        range.Cast();
        Assert.All(range.Heroes, hero => AssertNear(hero == range.Hero ? 0 : 0.25, range.ModelOf(hero).Energy));
    }

    static List<UnitDamagedEvent> CastAtRow(PracticeRange range, int enemies)
    {
        for (var i = 0; i < enemies; i++)
            range.Add(z: i * (1 + 0.1f * i));
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        return hits;
    }

    // Heroes whom nobody plays shoot by themselves.
    static List<UnitDamagedEvent> Shoot(PracticeRange range, int hits)
    {
        // Adds an enemy only where there is none, so a check that has placed its own keeps just
        // those.
        if (range.All<UnitComponent>().Length == 0)
            range.Add(z: -1);
        // A new list for each call means that earlier hits do not count towards the number asked
        // for.
        var (hero, all) = (range.Hero, range.Watch<UnitDamagedEvent>());
        range.AllowShooting(true);
        // Friends shoot too, so only the hero's hits are counted. Several may land in one frame,
        // so the list can be longer than asked. Shooting stays allowed afterwards.
        range.Game.RunUntil(() => all.Count(hit => hit.HeroDealerId == hero) >= hits);
        return all.FindAll(hit => hit.HeroDealerId == hero);
    }

    static void HitBarricade(PracticeRange range, Entity hero, double share)
    {
        // The damage is a share of the full barricade, so 1 brings down a whole one. It must not
        // go through cover, or the hero's health would take it instead.
        var damage = range.ModelOf(hero).BarricadeMaxHealth * share;
        range.Hurt(hero, damage, throughCover: false);
    }

    static BigDouble BarricadeOf(PracticeRange range, Entity hero) => range.ModelOf(hero).BarricadeCurrentHealth / range.ModelOf(hero).BarricadeMaxHealth;

    static void AssertHits(PracticeRange range, List<UnitDamagedEvent> hits, int count, double shots)
    {
        Assert.Equal(count, hits.Count);
        // Divides by the damage the hero has now, not at the time of the hit, so a buff that
        // changes it in between would shift the result.
        Assert.All(hits, hit => AssertNear(shots, hit.RawAmount / range.Model.Damage));
    }

    /// <summary>
    /// The tolerance is absolute, not relative, so checks of very small values have to pass a
    /// tighter one.
    /// </summary>
    static void AssertNear(double expected, BigDouble actual, double tolerance = 0.01) => Assert.Equal(expected, actual.ToDoubleUnsafe(), tolerance);
}
