/*
 * Checks how a hit on an enemy becomes lost health, and what death, revival and healing do to the
 * enemy, its look and the score. A test adjusts the enemy's kind, spawns it on the street
 * inherited from the base class, publishes damage, heal or revive requests, and then reads the
 * unit's model, its components or the events. Kinds are changed ahead of the spawn, and frames are
 * run wherever events, fades or movement need time to show.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Domain.Definitions;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Units;

namespace Game.Tests.Battle;

public sealed class UnitDamageTests : QuietStreet
{
    const string Shield = "Desert_1_Shield";

    [Fact]
    public void Defence_weak_spots_and_barrels_decide_what_a_hit_takes()
    {
        // With a cap of 0.6, defence can swallow at most 60 percent of a hit, so half the defence
        // still takes 0.4 of itself. The multiplier of 4 applies before defence is subtracted: 4 *
        // defence - defence leaves 3 * defence.
        var kind = Kind(Shield);
        (kind.maxDefencePercent, kind.criticalPointMultiplier) = (0.6, 4);
        var unit = Spawn(Shield);
        var model = EnemyOf(unit);
        var (health, defence) = (model.MaxHealth.ToDoubleUnsafe(), model.Defence.ToDoubleUnsafe());
        // A hit that names an explosive ignores its own amount: the 50 in the last case is
        // replaced by half of the maximum health.
        var barrel = Game.World.CreateEntity();
        (UnitDamageRequest Hit, double Taken)[] cases =
        [
            (HitOnUnit(unit, 3 * defence), 2 * defence),
            (HitOnUnit(unit, defence / 2), defence / 2 * 0.4),
            (HitOnUnit(unit, defence) with { IgnoreDefence = true }, defence),
            (HitOnUnit(unit, defence) with { IsCritical = true }, 3 * defence),
            (HitOnUnit(unit, 50) with { DestructibleId = barrel }, health / 2),
        ];
        // The cases hold just the entity, so it can become an explosive after the table is built,
        // as long as that happens before the first hit is published.
        Game.World.Store<ExplosiveComponent>().Add(barrel);

        // With zero defence the expected values would shrink to zero and prove nothing.
        Assert.True(defence > 0);
        foreach (var (hit, taken) in cases)
            AssertTakes(taken, hit);
        // The same hit would take 0.4 * defence under the cap. With defence disabled it takes its
        // full amount.
        Get<UnitComponent>(unit).defenceDisabled = true;
        AssertTakes(defence, HitOnUnit(unit, defence));

        void AssertTakes(double taken, UnitDamageRequest hit)
        {
            // Refilled before each hit, so that the loss measured is that of one hit and not a
            // running sum.
            model.CurrentHealth = health;
            Publish(hit);
            Assert.Equal(taken, health - model.CurrentHealth.ToDoubleUnsafe(), tolerance: 0.01);
        }
    }

    [Theory]
    [InlineData(true, UnitDangerType.Normal, 1.5)]
    [InlineData(true, UnitDangerType.Miniboss, 1)]
    [InlineData(false, UnitDangerType.Normal, 1)]
    public void Who_is_not_seen_hits_weak_spots_harder_but_not_those_of_a_boss(bool isCritical, UnitDangerType dangerType, double factor)
    {
        Kind(Trooper).dangerType = dangerType;
        var unit = Spawn();
        // The two hits compared differ in FromStealth alone, so defence and the critical
        // multiplier cancel out in the ratio and the stealth factor remains.
        var shot = HitOnUnit(unit, 10) with { HeroDealerId = Played, IsCritical = isCritical };
        double Taken(UnitDamageRequest hit)
        {
            EnemyOf(unit).CurrentHealth = 1000;
            Publish(hit);
            return 1000 - EnemyOf(unit).CurrentHealth.ToDoubleUnsafe();
        }

        Assert.Equal(factor, Taken(shot with { FromStealth = true }) / Taken(shot), tolerance: 0.01);
    }

    [Fact]
    public void Armour_of_more_than_everything_does_not_turn_hits_into_healing()
    {
        // Unclamped, 150 percent would turn the hit of 40 into 40 * (1 - 1.5) = -20, which is a
        // gain of health.
        Kind(Trooper).baseDecreaseDamagePercent = 150;
        var unit = Spawn();

        Publish(HitOnUnit(unit, 40));

        Assert.Equal(EnemyOf(unit).MaxHealth, EnemyOf(unit).CurrentHealth);
    }

    [Fact]
    public void An_enemy_dies_once_and_the_hero_is_credited_with_no_more_than_it_had()
    {
        var (unit, hero) = (Spawn(), Heroes[0]);
        var health = EnemyOf(unit).MaxHealth;
        var shot = HitOnUnit(unit, 5000) with { HeroDealerId = hero };

        // Both shots go out in one call, so the second meets an enemy that the first has already
        // killed and must raise no event of its own.
        Publish(shot, shot);
        Game.RunFrames(1);

        var hit = Assert.Single(Game.World.Events<UnitDamagedEvent>().Current.ToArray());
        // Amount is cut to the health that was left, while AmountWithoutMaxClamp keeps the full
        // 5000.
        Assert.Equal((health, 5000, true), (hit.Amount, hit.AmountWithoutMaxClamp.ToDoubleUnsafe(), hit.IsLethal));
        Assert.Equal(hero, Assert.Single(Game.World.Events<UnitDiedEvent>().Current.ToArray()).LastDamageDealerId);
        Assert.Equal((health, 1), (Get<HeroComponent>(hero).model.TotalDamage, Game.Location.CurrentKillCount));
    }

    [Fact]
    public void A_runner_takes_those_near_it_along_each_with_one_hit_and_through_cover()
    {
        // The runner stands 2.2 from the hero along z. One neighbour is 1 away from it and within
        // the blast, the other is 6 away and outside.
        var place = Get<PositionComponent>(Heroes[0]).position + new Vector3(0, 0, 2.2f);
        var (near, far) = (Spawn(x: place.X, z: place.Z + 1), Spawn(x: place.X, z: place.Z + 6));
        var runner = Spawn("Desert_1_Runner", place.X, place.Z);
        var blast = EnemyOf(runner).Damage;

        Kill(runner);
        Game.RunFrames(1);

        Assert.Equal(EnemyOf(near).MaxHealth - blast, EnemyOf(near).CurrentHealth);
        Assert.Equal(EnemyOf(far).MaxHealth, EnemyOf(far).CurrentHealth);
        // The filter picks the hits on this hero, and Single fails if the blast reached the hero
        // twice or not at all.
        Assert.False(Assert.Single(Game.World.Events<HeroDamagedEvent>().Current.ToArray(), hit => hit.HeroId == Heroes[0]).IsCovered);
    }

    [Fact]
    public void A_heal_stops_at_full_health_and_leaves_the_dead_alone()
    {
        var (hurt, dead) = (Spawn(), Spawn(x: 2));
        Publish(HitOnUnit(hurt, 10), HitOnUnit(dead, Deadly));

        // The heal is a share of maximum health. Half of it is more than the 10 lost, so it would
        // overshoot without a limit.
        Publish(new UnitHealRequest(hurt, 0.5, AllowRevive: false), new UnitHealRequest(dead, 0.5, AllowRevive: false));

        Assert.Equal(EnemyOf(hurt).MaxHealth, EnemyOf(hurt).CurrentHealth);
        Assert.True(EnemyOf(dead).IsDead);
    }

    /// <summary>
    /// Zero frames revives the enemy straight after the deadly hit, 100 frames when its death is
    /// well under way.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Who_gets_up_again_looks_alive_and_has_to_be_killed_once_more(int framesDead)
    {
        var unit = Spawn();
        Ask(HitOnUnit(unit, Deadly));
        Game.RunFrames(framesDead);

        Publish(new UnitHealRequest(unit, 0.5, AllowRevive: true));
        Game.Run(2.5f);

        var look = Get<SkinMeshRendererComponent>(unit);
        // The kill count is back at 0 after the revival and reads 1 after the second death, so an
        // enemy that gets up is counted once in total.
        Assert.Equal((EnemyOf(unit).MaxHealth / 2, 0), (EnemyOf(unit).CurrentHealth, Game.Location.CurrentKillCount));
        Assert.Equal((Colour.White, 1f), (look.figure.Tint, look.coat.Opacity));
        Kill(unit);
        Assert.Equal(1, Game.Location.CurrentKillCount);
    }

    [Fact]
    public void A_hit_flashes_a_body_fades_and_the_next_enemy_on_its_object_shows_nothing_of_either()
    {
        var unit = Spawn();
        // Kept beyond the life of the unit, because its figure and coat are still read when the
        // entity has lost its components.
        var look = Get<SkinMeshRendererComponent>(unit);

        Publish(HitOnUnit(unit, 1));
        Game.RunFrames(1);
        Assert.True(look.figure.Flash > 0.2f);
        Game.Run(0.2f);
        Assert.Equal(0, look.figure.Flash);

        Kill(unit);
        Game.RunUntil(() => !Has<UnitComponent>(unit));
        Assert.True(look.coat.Opacity < 0.1f);

        // The same figure object proves that the new enemy reuses the old one's body, so leftover
        // tint, flash or opacity would be visible here.
        Assert.Same(look.figure, Get<SkinMeshRendererComponent>(Spawn()).figure);
        Game.Run(0.5f);
        Assert.Equal((Colour.White, 0f, 1f), (look.figure.Tint, look.figure.Flash, look.coat.Opacity));
    }

    [Fact]
    public void A_flyer_that_is_revived_on_the_ground_takes_off_again()
    {
        Kind("Desert_1_Drone").specialBehaviourType = SpecialBehaviourType.None;
        var drone = Send("Desert_1_Drone", static spot => spot.flying);
        Game.RunUntil(() => Has<UnitStates.Combat>(drone));
        // Taken once the drone is in combat, so it holds the height the drone fights at and must
        // regain after the revival.
        var post = PlaceOf(drone);
        Kill(drone);
        Game.Run(1.5f);

        Publish(new UnitReviveRequest(drone, 1));
        Game.RunUntil(() => Has<UnitStates.Combat>(drone));

        Assert.Equal(post.Y, PlaceOf(drone).Y, tolerance: 0.3);
    }
}
