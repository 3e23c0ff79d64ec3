/*
 * Holds checks that the Promises table of HeroSkillTests refers to, each of which gets a range
 * already set up for the right hero and tier. A check places enemies or weakens heroes, sets the
 * skill off by a cast, a shot, a blow or an event, and compares the outcome with fixed numbers.
 * Damage is mostly measured in multiples of the hero's own damage and health as a share of the
 * maximum. A list from Watch goes on filling while the game runs, so the moment at which watching
 * starts decides which hits count.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Units;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Heroes;
using static Game.Domain.Boosts.AbilityParameter;

namespace Game.Tests.Battle.Abilities;

// The promises of skills that come with higher tiers and with bursts.
public sealed partial class HeroSkillTests
{
    static void HasAnotherMagazine(PracticeRange range)
    {
        range.MakeSure("UpTheSleeve", AbilityReactOnOutOfAmmoChance);
        // With two rounds left, the magazine has to run out before five hits are reached. That the
        // hero is not reloading afterwards shows where the new rounds came from.
        range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo = 2;
        Shoot(range, 5);
        Assert.False(range.Model.IsReloading);
    }

    static void ScattersGrenades(PracticeRange range)
    {
        var aim = range.Add("Desert_1_Marksman", z: 10);
        range.BeginCast(range.Hero);
        var landings = AwaitVolley(range, "Small_Grenade");
        Assert.All(landings, landing => Assert.InRange((landing - range.PlaceOf(aim)).Length(), 0, 5.1f));
        // Watching starts while the grenades are still in the air, so the blasts are what gets
        // counted.
        var hits = range.Watch<UnitDamagedEvent>();
        range.Game.Run(3);
        // Assert.All passes on an empty list, so this line makes sure that something was hit.
        Assert.NotEmpty(hits);
        Assert.All(hits, hit => AssertNear(3.5, hit.RawAmount / range.Model.Damage));
    }

    static void StrikesEvery(PracticeRange range, int seconds, double shots)
    {
        range.Add(z: 10);
        var hits = range.Watch<UnitDamagedEvent>();
        // Two and a half periods hold three strikes if the first comes early: a period of 6
        // seconds runs for 15, with strikes at about 0, 6 and 12.
        range.Game.Run(seconds * 2.5f);
        AssertHits(range, hits, count: 3, shots);
    }

    static void WeakensTheStunned(PracticeRange range)
    {
        var enemy = range.Add();
        range.Cast();
        AssertNear(0.2, range.EnemyOf(enemy).VulnerabilityPercent);
        // The weakness has to end along with the stun, well within three seconds.
        range.Game.Run(3);
        AssertNear(0, range.EnemyOf(enemy).VulnerabilityPercent);
    }

    static void SetsOffMoreCrackers(PracticeRange range)
    {
        range.MakeSure("PartyCrashers", AbilityReactOnUnitDeathChance);
        var (other, fallen) = (range.Add(), range.Add(x: 2));
        var hits = range.Watch<UnitDamagedEvent>();
        range.Kill(fallen);
        range.Game.Run(4);
        // Only the bystander's hits count here, as the fallen enemy may have events of its own in
        // the list.
        AssertHits(range, hits.FindAll(hit => hit.UnitId == other), count: 1, shots: 1.05);
    }

    static void BoilsAtFullSpeed(PracticeRange range)
    {
        var usual = range.Model.Damage;
        // The stacks add up over both rounds: 19 change nothing, and one more makes 20 and lifts
        // the damage to 1.3 times the usual.
        foreach (var (stacks, bonus) in new[] { (19, 0), (1, 0.3) })
        {
            range.Ask(new ApplyBuffRequest(range.Hero, range.Hero, "buff_Spinning_Up", range.Model.Guid, stacks));
            range.Game.RunFrames(2);
            AssertNear(1 + bonus, range.Model.Damage / usual);
        }
    }

    static void HealsByHarm(PracticeRange range)
    {
        range.Add();
        // Low health leaves room for healing and makes the gain easy to read: a hit of 5000 has to
        // bring the hero from 100 to 600.
        range.Model.CurrentHealth = 100;
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        AssertNear(0.1, (range.Model.CurrentHealth - 100) / Assert.Single(hits).RawAmount);
    }

    static void CannotBeFound(PracticeRange range)
    {
        var enemy = range.Add();
        var usual = range.Model.ExtraCriticalDamagePercent;
        range.Cast();
        var taunt = range.Get<UnitTauntedMarker>(enemy);
        // The marker names the hero just as a taunt does, but with ignoreTarget set, so here it
        // turns the enemy away from them.
        Assert.True(taunt.ignoreTarget && taunt.targetEntityId == range.Hero);
        AssertNear(0.2, range.Model.ExtraCriticalDamagePercent - usual);
    }

    static void FansOutFireworks(PracticeRange range)
    {
        var aim = range.Add(z: 15);
        // One round left brings the end of the magazine, and with it the volley, after a single
        // shot.
        range.Get<WeaponAmmoComponent>(range.Hero).currentAmmo = 1;
        range.AllowShooting(true);
        var landings = AwaitVolley(range, "Little_Rocket").Select(landing => landing.X - range.PlaceOf(aim).X).Order().ToArray();
        // The offsets from the target are sorted from left to right. Five rockets at -4, -2, 0, 2
        // and 4 would pass: they reach past 3 on both sides, and neighbours lie more than 1 apart.
        Assert.True(landings[0] < -3 && landings[^1] > 3);
        Assert.All(landings.Zip(landings.Skip(1)), pair => Assert.True(pair.Second - pair.First > 1));
    }

    static void ShieldsTheHealthy(PracticeRange range)
    {
        range.Cast();
        // Exactly two heroes may have a force field of this size, each measured against their own
        // maximum health.
        Assert.Equal(2, range.Heroes.Count(hero => range.ModelOf(hero).CurrentForceField > 0.14 * range.ModelOf(hero).MaxHealth));
        // The expected value is 0.039, so the usual tolerance of 0.01 would be too coarse.
        AssertNear(1.3 * 0.03, range.Heroes.Max(hero => range.ModelOf(hero).HealthRegenPercent.ToDoubleUnsafe()), 0.001);
    }

    static void HealsWithEveryTwentiethHit(PracticeRange range)
    {
        var friend = range.ModelOf(range.Friends[0]);
        friend.CurrentHealth = friend.MaxHealth * 0.5;
        Shoot(range, 19);
        AssertNear(0.5, friend.HealthRatio);
        // Shoot counts from zero on each call, so this makes at least 23 hits in all: past the
        // twentieth, and far from the fortieth that would heal again.
        Shoot(range, 4);
        AssertNear(0.53, friend.HealthRatio);
    }

    static void TurnsOneDeadlyBlowAside(PracticeRange range)
    {
        var friend = range.Friends[0];
        range.ModelOf(friend).CurrentHealth = 1;
        range.Hurt(friend, 1e6);
        // The blow is far greater than the one point of health left, yet the friend ends up with a
        // fifth of the maximum. The second blow shows that this works once.
        AssertNear(0.2, range.ModelOf(friend).HealthRatio);
        range.Hurt(friend, 1e6);
        Assert.True(range.ModelOf(friend).IsDead);
    }

    static void ThrowsHitsBack(PracticeRange range)
    {
        var enemy = range.Add();
        range.Cast();
        var hits = range.Watch<UnitDamagedEvent>();
        Shoot(range, enemy, range.Hero, damage: 100);
        var thrownBack = Assert.Single(hits).RawAmount;
        // What is thrown back is half of what got through: with a resistance of 0.2, a shot of 100
        // does 80 and returns 40. The hero is then healed by a fifth of that, which is 8.
        AssertNear(0.5 * 100 * (1 - range.Model.Resist), thrownBack, 0.1);
        AssertNear(0.2, range.Model.TotalHeal / thrownBack);
    }

    static void RecoversWhenLow(PracticeRange range)
    {
        range.Model.CurrentHealth = range.Model.MaxHealth * 0.5;
        range.Hurt(range.Hero, 1);
        // At half health a blow must not set the skill off; only the second blow, at 0.3, brings
        // the hero back up to half.
        Assert.True(range.Model.HealthRatio < 0.51);
        range.Model.CurrentHealth = range.Model.MaxHealth * 0.3;
        range.Hurt(range.Hero, 1);
        range.Game.RunFrames(3);
        AssertNear(0.5, range.Model.HealthRatio);
    }

    static void ShieldsHimselfWithWhatHeTook(PracticeRange range)
    {
        range.Cast();
        // The cast comes first because only blows after it are added up: 100 and 50 make 150, and
        // 0.3 of that gives a shield of 45.
        range.Hurt(range.Hero, 100);
        range.Hurt(range.Hero, 50);
        range.Game.Run(8);
        AssertNear(0.3 * 150, range.Model.CurrentForceField);
    }

    static void ShocksWhoeverHitsHim(PracticeRange range)
    {
        range.MakeSure("ShortCircuit", AbilityReactOnHeroDamageChance);
        // The first enemy does nothing and must not be hit, which the count and the last assertion
        // prove together.
        var (_, enemy) = (range.Add(), range.Add(x: 2));
        var hits = range.Watch<UnitDamagedEvent>();
        Shoot(range, enemy, range.Hero, damage: 10);
        range.Game.Run(1);
        AssertHits(range, hits, count: 1, shots: 4);
        Assert.Equal(enemy, hits[0].UnitId);
    }

    static void RestartsOnce(PracticeRange range)
    {
        range.Hurt(range.Hero, 1e6);
        // The hero needs a moment to get up again; after the second blow the same wait shows that
        // they stay down.
        range.Game.Run(3);
        AssertNear(0.3, range.Model.HealthRatio);
        range.Hurt(range.Hero, 1e6);
        range.Game.Run(3);
        Assert.True(range.Model.IsDead);
    }

    static void HealsBehindTheCrust(PracticeRange range)
    {
        range.Cast();
        var friend = range.ModelOf(range.Friends[0]);
        // Health is set after the cast, so that only the healing over the next four seconds is
        // measured.
        friend.CurrentHealth = friend.MaxHealth * 0.5;
        range.Game.Run(4);
        AssertNear(0.56, friend.HealthRatio, 0.016);
    }

    static void WeakensTheirFire(PracticeRange range)
    {
        Entity[] enemies = [range.Add(), range.Add(x: 2), range.Add(z: 12)];
        range.Cast();
        Assert.All(enemies, enemy => AssertNear(-0.2, range.EnemyOf(enemy).UnitExtraDamagePercent));
    }

    static void MarksByShots(PracticeRange range)
    {
        range.MakeSure("SeeThere", AbilityReactModifyShotChance);
        Shoot(range, 1);
        range.Game.RunFrames(2);
        // Shoot adds an enemy when there is none, so Single finds the one that was shot at.
        Assert.Contains("buff_Marked", range.BuffsOn(range.All<UnitComponent>().Single()));
    }

    static void HurriesTheOthers(PracticeRange range)
    {
        // The delays are taken before the cast, because the checks compare each hero with their
        // own earlier value. The caster's must not change.
        var (own, others) = (DelayOf(range.Hero), range.Friends.Select(DelayOf).ToArray());
        range.Cast();
        AssertNear(1, DelayOf(range.Hero) / own);
        Assert.All(range.Friends.Zip(others), friend => Assert.InRange(DelayOf(friend.First) / friend.Second, 0.9, 0.93));

        double DelayOf(Entity hero) => range.ModelOf(hero).Weapon.EndDelay;
    }

    static void EndsWithABang(PracticeRange range)
    {
        Entity[] enemies = [range.Add(), range.Add(x: 2), range.Add(z: 12)];
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        // The cast itself harms nobody. The damage comes once at the end, about ten seconds later,
        // and also reaches the enemy who stands far off.
        Assert.Empty(hits);
        range.Game.Run(10.2f);
        AssertHits(range, hits, enemies.Length, shots: 2.5);
    }

    static void ReloadsInstantly(PracticeRange range)
    {
        AssertNear(0.25, range.Model.InstantReloadChance);
        range.Hurt(range.Hero, 1e6);
        range.Ask(new HeroReviveRequest(range.Hero, 1));
        range.Game.Run(3);
        // The chance has to outlast death and revival, neither lost nor added a second time.
        AssertNear(0.25, range.Model.InstantReloadChance);

        // An enemy who shoots back would kill the weakened hero.
        foreach (var kind in range.Game.Get<UnitsModel>().Values)
            kind.Def.baseDamage = 0;
        var weakest = range.ModelOf(range.Friends[0]);
        weakest.CurrentHealth = 1;
        // Sums Amount and not RawAmount, since the healing follows the harm really done: 1000
        // points bring about 20.
        var harm = Shoot(range, hits: 20).Sum(static hit => hit.Amount.ToDoubleUnsafe());
        range.Game.RunFrames(3);
        AssertNear(0.02, range.Model.TotalHeal / harm, 0.002);
        Assert.True(weakest.CurrentHealth > 1);
    }

    static void ShamesWhoeverHitsAFriend(PracticeRange range)
    {
        range.MakeSure("ShameOnYou", AbilityReactOnHeroDamageChance);
        var (other, enemy) = (range.Add(), range.Add(x: 2));
        Shoot(range, enemy, range.Friends[0], damage: 10);
        Assert.Empty(range.BuffsOn(other));
        // The shooter alone bears the buff, and it takes all of their damage away.
        Assert.Equal(["buff_Ashamed"], range.BuffsOn(enemy));
        Assert.Equal(0, range.EnemyOf(enemy).Damage);
    }

    static void FliesOnAfterAKill(PracticeRange range)
    {
        range.Add();
        // Six enemies with one point of health give the planes kills to fly on from, beside one
        // who survives.
        for (var i = 1; i <= 6; i++)
            range.EnemyOf(range.Add(x: i)).CurrentHealth = 1;
        range.Cast();
        Assert.True(range.Model.BouncesCount > 0);
    }

    static void CallsPlanesForHeadShots(PracticeRange range)
    {
        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        // The three rounds share one list, so the last number is a running total. The ninth
        // critical hit brings nothing, the tenth brings three hits, and a count of ten without a
        // critical hit adds none.
        foreach (var (count, isCritical, harmed) in ((int, bool, int)[])[(9, true, 0), (10, true, 3), (10, false, 3)])
        {
            range.Model.ShotHitCriticalCount = count;
            range.Game.World.Events<HeroShotHitEvent>().NextFrame(new() { HeroEntityId = range.Hero, IsCritical = isCritical });
            range.Game.Run(4);
            Assert.Equal(harmed, hits.Count);
        }
        AssertHits(range, hits, count: 3, shots: 5);
    }

    static void ThrowsBricksOfAFallenBarricade(PracticeRange range)
    {
        range.Add(z: 5);
        var hits = range.Watch<UnitDamagedEvent>();
        // A share of 1 brings the barricade down, which is what sets the bricks flying: five hits
        // on the only enemy.
        HitBarricade(range, range.Friends[0], 1);
        range.Game.Run(4);
        AssertHits(range, hits, count: 5, shots: 4);
    }

    static void ChargesTheOthersBitByBit(PracticeRange range)
    {
        // Nothing may arrive within seven seconds, and the first charge within nine. The
        // professor's own energy stays at zero.
        range.Game.Run(7);
        Assert.All(range.Heroes, hero => AssertNear(0, range.ModelOf(hero).Energy));
        range.Game.Run(2);
        Assert.All(range.Heroes, hero => AssertNear(hero == range.Hero ? 0 : 0.045, range.ModelOf(hero).Energy, 0.001));
    }

    static void StrikesHarderAndHarder(PracticeRange range)
    {
        // A chain that ends early leaves nothing to the next one.
        range.EnemyOf(range.Add()).CurrentHealth = 1;
        // This chain kills its target at once. If its progress were kept, the next chain would
        // start above 3.4 instead of climbing to two and three times that value at the end.
        range.Cast();
        range.Game.Run(3);

        range.Add();
        var hits = range.Watch<UnitDamagedEvent>();
        range.Cast();
        range.Game.Run(3);
        Assert.Equal([3.4, 3.4, 6.8, 10.2], hits.Select(hit => Math.Round((hit.RawAmount / range.Model.Damage).ToDoubleUnsafe(), 2)));
    }

    /// <summary>Where the shots of a volley come down.</summary>
    static List<Vector3> AwaitVolley(PracticeRange range, string projectile)
    {
        // The list is built anew at each check, and the wait ends once five such projectiles are
        // in the air together. If they never are, it times out.
        List<Vector3> landings = [];
        range.Game.RunUntil(() =>
        {
            landings = [.. range.All<ProjectileComponent>().Select(each => range.Get<ProjectileComponent>(each)).Where(each => each.model.Key == projectile).Select(each => each.targetPosition)];
            return landings.Count == 5;
        });
        return landings;
    }

    // An enemy's shot finds a hero out of cover.
    static void Shoot(PracticeRange range, Entity enemy, Entity hero, double damage)
    {
        // The request names the enemy as its source, so that skills which answer the attacker know
        // whom to strike. The frames after it let the answer happen before the caller looks.
        range.Ask(new HeroDamageRequest(hero, enemy, Entity.Invalid, damage, 0, range.PlaceOf(enemy), DamageThroughCover: true));
        range.Game.RunFrames(5);
    }
}
