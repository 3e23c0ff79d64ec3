/*
 * Checks what a hit on a hero does to barricade, force field and health, and how transfer,
 * deflection, healing, life steal, repair and revival alter the outcome. A test first sets up
 * models, boosts or marker components, then sends a hit through Hurt or Publish, and finally reads
 * the hero models, the visuals or the events heard. Expected numbers are mostly worked out from
 * the hero's own values, so they hold when the balance changes. Played and Friend are two
 * different heroes of the squad, which lets a test tell who suffers, who heals and who gets the
 * credit.
 */
using Engine.Ecs;
using Game.Domain.Boosts;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Velmora.Numerics;

namespace Game.Tests.Battle;

public sealed class HeroDamageTests : QuietStreet
{
    /// <summary>
    /// The barricade stands in for the hero only if the hero is not aiming and the hit does not go
    /// through cover. Either condition alone is enough to send the damage to the hero's health.
    /// </summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(false, true, false)]
    [InlineData(true, false, false)]
    public void The_barricade_takes_only_what_it_can_stop_for_a_hero_in_cover(bool isAiming, bool throughCover, bool isCovered)
    {
        var hero = ModelOf(Played);
        if (isAiming)
            Game.Get<TouchInputSystem>().OnTouchStart();
        // The touch is only input. The hero needs some game time to act on it before the hit
        // arrives.
        Game.Run(0.1f);

        Hurt(Played, 100, throughCover);

        // Both bars are compared with the same flag, so a hit may not be split: either the
        // barricade loses health and the hero stays at full health, or the other way round.
        Assert.Equal(isCovered, hero.BarricadeCurrentHealth < hero.BarricadeMaxHealth);
        Assert.Equal(isCovered, hero.CurrentHealth == hero.MaxHealth);
    }

    [Fact]
    public void A_barricade_crumbles_breaks_once_and_stands_again_after_a_repair()
    {
        var looks = Get<HeroBarricadeComponent>(Played).states;
        // Gives the indices of the looks that are visible now. Comparing with a list of one index
        // also proves that the other looks are hidden.
        int[] Shown() => [.. looks.Index().Where(look => look.Item.visualRoot.Active).Select(look => look.Index)];
        Assert.Equal([0], Shown());

        // A hit worth 95 % of the full barricade health leaves it standing, but moves it from look
        // 0 to look 1 without an event.
        Publish(HitOnHero(Played, ModelOf(Played).BarricadeMaxHealth.ToDoubleUnsafe() * 0.95, throughCover: false));
        Assert.Equal(0, Heard<BarricadeDestroyedEvent>());
        Assert.Equal([1], Shown());

        Publish(HitOnHero(Played, Deadly, throughCover: false));
        Assert.Equal(1, Heard<BarricadeDestroyedEvent>());
        Assert.Equal([2], Shown());

        // The barricade is already broken, so this hit reaches the hero's health. The count is 0
        // again after the earlier 1, because breaking is told once and not with each later hit.
        Publish(HitOnHero(Played, 50, throughCover: false));
        Assert.Equal(0, Heard<BarricadeDestroyedEvent>());
        Assert.True(ModelOf(Played).HealthRatio < 1);

        Publish(new HeroRepairBarricadeRequest(Played, 1));
        Assert.Equal(1, Heard<BarricadeRepairedEvent>());
        Assert.Equal([0], Shown());
    }

    [Fact]
    public void A_shield_that_appears_plays_no_effect_of_one_that_breaks()
    {
        // Friend gives the shield to Played, so the 50 points are counted in Friend's
        // TotalForceField and not in that of the hero who wears it.
        Publish(new HeroForceFieldApplyRequest(Played, Friend, 50));
        Game.RunFrames(2);

        var barricade = Get<HeroBarricadeComponent>(Played);
        Assert.True(barricade.shieldVisual.Active && barricade.shieldAppearEffect.IsPlaying);
        Assert.False(barricade.invincibleVisual.Active || barricade.shieldDestroyEffect.IsPlaying);
        Assert.Equal(50, ModelOf(Friend).TotalForceField.RoundToIntUnsafe());
    }

    /// <summary>
    /// Taken literally, a protection of 1.5 would turn a hit of 100 into 100 - 150 = -50, which is
    /// a heal. Health must stay exactly the same instead. Friend suffers only where the protection
    /// is a transfer, not where it is resistance.
    /// </summary>
    [Theory]
    [InlineData(HeroParameter.HeroResistPercent, false)]
    [InlineData(HeroParameter.HeroDamageTransferPercent, true)]
    public void More_than_full_protection_takes_the_whole_hit_and_never_heals(HeroParameter protection, bool friendSuffers)
    {
        // This first hit brings the hero below full health. At full health an unwanted heal would
        // be hidden by the upper limit.
        Hurt(Played, 100);
        var health = ModelOf(Played).CurrentHealth;
        Boost(Played, protection, 1.5);
        // The marker names the receiver in both cases, so the boosted parameter alone decides
        // whether Friend is hurt.
        Game.World.Store<HeroDamageTransferMarker>().Add(Played).commonReceiverId = Friend;

        Hurt(Played, 100);

        Assert.Equal(health, ModelOf(Played).CurrentHealth);
        Assert.Equal(friendSuffers, ModelOf(Friend).HealthRatio < 1);
    }

    /// <summary>
    /// With a transfer of 0.6, Friend bears 60 of a hit of 100. Once Friend has fallen, those 60
    /// come back to Played, so the second loss is the first plus 60.
    /// </summary>
    [Fact]
    public void Whoever_bears_damage_for_a_friend_stops_when_they_have_fallen()
    {
        Boost(Played, HeroParameter.HeroDamageTransferPercent, 0.6);
        Game.World.Store<HeroDamageTransferMarker>().Add(Played).commonReceiverId = Friend;
        var shared = LossOf(Played, 100);

        Hurt(Friend, Deadly);
        Assert.Equal((shared + 60).ToDoubleUnsafe(), LossOf(Played, 100).ToDoubleUnsafe(), 3);

        BigDouble LossOf(Entity hero, double damage)
        {
            var before = ModelOf(hero).CurrentHealth;
            Hurt(hero, damage);
            return before - ModelOf(hero).CurrentHealth;
        }
    }

    /// <summary>
    /// The damage includes the defence, so 200 gets through. With 201 health the hero survives by
    /// 1, with exactly 200 the hero falls, and with 200 health and a force field of 1 the hero
    /// survives again. WouldFallTo has to predict the same as the real hit then does.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, false)]
    public void A_hit_counts_as_lethal_exactly_when_it_fells(int healthToSpare, int forceField, bool fells)
    {
        var hero = ModelOf(Friend);
        var damage = 200 + hero.Defence;
        hero.CurrentHealth = damage - hero.Defence + healthToSpare;
        Publish(new HeroForceFieldApplyRequest(Friend, Played, forceField));
        Assert.Equal(fells, hero.WouldFallTo(damage));

        Hurt(Friend, damage);

        Assert.Equal(fells, StateOf(Friend) == "Dead");
    }

    [Fact]
    public void Only_revival_brings_a_fallen_hero_back()
    {
        var (entity, hero) = (Friend, ModelOf(Friend));
        Publish(HitOnHero(entity, Deadly));
        Assert.Equal(1, Heard<HeroDiedEvent>());

        Publish(new HeroHealRequest(entity, Played, 100));
        // The two runs enclose the moment at which AllowDeathTransition turns true: not yet after
        // 1.8 s, but by about 2.1 s. The heal before them must leave the hero dead.
        Game.Run(1.8f);
        Assert.Equal(("Dead", true, false), (StateOf(entity), hero.IsDead, hero.AllowDeathTransition));
        Game.Run(0.3f);
        Assert.True(hero.AllowDeathTransition);

        Publish(new HeroReviveRequest(entity, 0.5));
        // Revival also takes back AllowDeathTransition, so the next death starts its wait afresh.
        Assert.Equal(("Cover.Idle", false), (StateOf(entity), hero.AllowDeathTransition));
        Assert.Equal(0.5, hero.HealthRatio.ToDoubleUnsafe(), 3);
    }

    [Fact]
    public void A_heal_adds_its_amount_and_its_share_and_is_credited_to_the_healer()
    {
        var hero = ModelOf(Played);
        // Health starts at 1 to leave room for the whole heal. The hero ends at 1 + 100 + a tenth
        // of the maximum, and the healer is credited with the same sum without the 1.
        hero.CurrentHealth = 1;
        var expected = (hero.MaxHealth * 0.1 + 100).RoundToIntUnsafe();

        Publish(new HeroHealRequest(Played, Friend, 100, 0.1, WithEffect: true));

        Assert.Equal((expected + 1, expected), (hero.CurrentHealth.RoundToIntUnsafe(), ModelOf(Friend).TotalHeal.RoundToIntUnsafe()));
    }

    [Fact]
    public void Regeneration_gives_its_share_a_second_up_to_full_health()
    {
        var hero = ModelOf(Played);
        Boost(Played, HeroParameter.HeroHealthRegenPercent, 0.4);
        hero.CurrentHealth = hero.MaxHealth * 0.3;

        // The wait ends on the first frame above 0.31. A gradual rise would stand just above that,
        // so finding 0.7 proves that the share of 0.4 comes in one step. The next step would reach
        // 1.1 and is cut off at full health.
        Game.RunUntil(() => hero.HealthRatio > 0.31, seconds: 1.1f);
        Assert.Equal(0.7, hero.HealthRatio.ToDoubleUnsafe(), tolerance: 0.02);
        Game.Run(1.1f);
        Assert.Equal(hero.MaxHealth, hero.CurrentHealth);
    }

    /// <summary>
    /// A deflection of 0.2 sends 10 of the 50 back to the dealer. Played heals by the whole damage
    /// dealt, so these 10 go to Friend, the weakest, who rises from 1 to 11.
    /// </summary>
    [Fact]
    public void A_deflected_hit_hurts_its_dealer_and_heals_the_weakest_hero()
    {
        var dealer = Spawn();
        var enemy = EnemyOf(dealer);
        Boost(Played, HeroParameter.HeroDeflectPercent, 0.2);
        Boost(Played, HeroParameter.HeroHealingDamagePercent, 1);
        ModelOf(Friend).CurrentHealth = 1;

        Publish(HitOnHero(Played, 50) with { UnitDealerId = dealer });
        Game.RunFrames(5);

        Assert.Equal(10, (enemy.MaxHealth - enemy.CurrentHealth).RoundToIntUnsafe());
        Assert.Equal(11, ModelOf(Friend).CurrentHealth.RoundToIntUnsafe());
    }

    [Fact]
    public void A_heal_for_the_weakest_is_not_lost_on_one_who_falls_at_that_moment()
    {
        var (enemy, others) = (Spawn(), Heroes.Where(hero => hero != Played).ToArray());
        Boost(Played, HeroParameter.HeroHealingDamagePercent, 1);
        (ModelOf(others[0]).CurrentHealth, ModelOf(others[1]).CurrentHealth) = (1, 5);

        // At the time of this hit others[0] is the weakest, with 1 health. That hero falls before
        // the frames run, so the heal of 10 must go to others[1], who rises from 5 to 15.
        Publish(HitOnUnit(enemy, 10) with { HeroDealerId = Played });
        Publish(HitOnHero(others[0], Deadly));
        Game.RunFrames(2);

        Assert.Equal(15, ModelOf(others[1]).CurrentHealth.RoundToIntUnsafe());
    }

    [Fact]
    public void Nothing_harms_the_squad_while_it_is_invulnerable()
    {
        Game.Get<HeroInvulnerabilitySystem>().EnableInvulnerability();
        Hurt(Friend, Deadly);
        Assert.False(ModelOf(Friend).IsDead);

        Game.Get<HeroInvulnerabilitySystem>().DisableInvulnerability();
        Hurt(Friend, Deadly);
        Assert.True(ModelOf(Friend).IsDead);
    }

    [Fact]
    public void A_barricade_that_can_have_no_health_is_a_ruin_that_no_repair_raises()
    {
        // The boost takes away more than the barricade has, so a repair has nothing to fill. The
        // last look stays visible, and a hit that is not through cover reaches the hero.
        Boost(Played, HeroParameter.HeroBarricadeMaxHealth, -Deadly);
        Publish(new HeroRepairBarricadeRequest(Played, 1));

        Assert.Equal(0, Heard<BarricadeRepairedEvent>());
        Assert.True(Get<HeroBarricadeComponent>(Played).states[^1].visualRoot.Active);
        Hurt(Played, 100, throughCover: false);
        Assert.True(ModelOf(Played).HealthRatio < 1);
    }

    [Fact]
    public void A_hero_without_a_barricade_has_no_cover_and_nothing_to_repair()
    {
        // Breaking the barricade first gives the repair something to do, so its silence can only
        // come from the missing component.
        Hurt(Played, Deadly, throughCover: false);
        Game.World.Store<HeroBarricadeComponent>().Remove(Played);
        Publish(new HeroRepairBarricadeRequest(Played, 1));
        Assert.Equal(0, Heard<BarricadeRepairedEvent>());

        // Friend's barricade has not been hit, so only the removed component explains why the hero
        // is now hurt.
        Game.World.Store<HeroBarricadeComponent>().Remove(Friend);
        Hurt(Friend, 100, throughCover: false);
        Assert.True(ModelOf(Friend).HealthRatio < 1);
    }

    /// <summary>
    /// Half of the 20 damage dealt gives 10 health back. The wound comes first, either to make room
    /// for that heal or to fell the shooter, who then must gain nothing.
    /// </summary>
    [Theory]
    [InlineData(100, true)]
    [InlineData(Deadly, false)]
    public void Life_steal_heals_a_shooter_unless_they_have_fallen_meanwhile(double wound, bool heals)
    {
        var (enemy, shooter) = (Spawn(), Friend);
        Boost(shooter, HeroParameter.HeroLifeStealPercent, 0.5);
        Hurt(shooter, wound);
        var health = ModelOf(shooter).CurrentHealth;

        Publish(HitOnUnit(enemy, 20) with { HeroDealerId = shooter });

        Assert.Equal(heals ? 10 : 0, (ModelOf(shooter).CurrentHealth - health).RoundToIntUnsafe());
    }
}
