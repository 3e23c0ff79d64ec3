/*
 * Checks when abilities react, to whom, and how often. Teach builds a PracticeRange in which one
 * ability has been given extra numbers and settings before the mission starts, and then begins to
 * record casts. A test next brings about a cause, by real damage, a kill, a cast or an event told
 * to the world, runs some frames and compares Reactions with what it expects. Teach has to come
 * first, since range is null before it and casts is an empty list that nothing fills.
 */
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Boosts;
using Game.Domain.Definitions;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Buffs;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Abilities;
using static Game.Domain.Boosts.AbilityParameter;

namespace Game.Tests.Battle.Abilities;

/// <summary>What tables can ask of abilities beyond what the game's own ask today. John's second ability does nothing by itself, so here it is taught.</summary>
public sealed partial class ReactionTests : IDisposable
{
    const string Taught = "BiggerPockets";

    /// <summary>
    /// Hurt deals real damage, while the other causes are only announced as events, without a shot
    /// or an empty magazine. The keys also serve as the cases of the first theory, so a cause added
    /// here is tested there too.
    /// </summary>
    static readonly Dictionary<AbilityParameter, Action<PracticeRange, Entity>> Causes = new()
    {
        [AbilityReactOnHeroDamageChance] = (range, hero) => range.Hurt(hero, 10),
        [AbilityReactOnLethalDamageChance] = (range, hero) => range.Hurt(hero, 1e6),
        [AbilityReactOnDeathChance] = (range, hero) => range.Hurt(hero, 1e6),
        [AbilityReactOnShotHitChance] = (range, hero) => Tell(range, new HeroShotHitEvent { HeroEntityId = hero }),
        [AbilityReactOnOutOfAmmoChance] = (range, hero) => Tell(range, new WeaponOutOfAmmoEvent(hero)),
        [AbilityReactOnBuffExpiredChance] = (range, hero) => Tell(range, new BuffExpiredEvent(hero, "buff_Mending")),
    };

    /// <summary>
    /// Taught boosts live as long as this does, so disposing of it takes them all back at once.
    /// </summary>
    readonly LifetimeController lessons = Lifetime.Eternal.CreateNested();
    PracticeRange range = null!;
    List<AbilityCastEvent> casts = [];

    public static TheoryData<AbilityParameter> Chances => [.. Causes.Keys];

    public static TheoryData<string> RareRuleNames => [.. RareRules.Keys];

    /// <summary>
    /// Casts the player asked for are left out, so throwing a grenade with Cast adds nothing by
    /// itself. The count runs on through the whole test and is not reset between steps.
    /// </summary>
    int Reactions => casts.Count(cast => !cast.ActiveCast);

    public void Dispose()
    {
        lessons.Dispose();
        range.Dispose();
    }

    /// <summary>
    /// The friend goes first because the count only grows: it must still be 0 after the friend's
    /// turn and 1 after the owner's. A health condition of 1 does not stand in the way at any
    /// health.
    /// </summary>
    [Theory]
    [MemberData(nameof(Chances))]
    public void An_ability_reacts_to_what_happens_to_its_owner_and_not_to_others(AbilityParameter chance)
    {
        Teach([(chance, 1), (AbilityConditionHealthPercent, 1)]);
        foreach (var (hero, reactions) in new[] { (range.Friends[0], 0), (range.Hero, 1) })
        {
            Causes[chance](range, hero);
            range.Game.RunFrames(3);
            Assert.Equal(reactions, Reactions);
        }
    }

    [Theory]
    [MemberData(nameof(RareRuleNames))]
    public void A_rule_that_no_row_uses_yet_holds_all_the_same(string rule) => RareRules[rule](this);

    /// <summary>
    /// Only the last of the three may be avenged. The owner is as weak but is excluded, and the
    /// first friend, at 400, has too much health left for the condition of one half.
    /// </summary>
    [Fact]
    public void An_ability_can_strike_back_for_friends_in_need()
    {
        Teach([(AbilityReactOnHeroDamageChance, 1), (AbilityConditionHealthPercent, 0.5), (AbilityUnitPercentDamage, 0.5)], def =>
        {
            (def.anyOwner, def.exceptOwner) = (true, true);
            def.customSelector = new() { specialTarget = "last_unit_dmg_dealer" };
        });
        // The dealer is the second trooper, so picking simply the first enemy would fail the test.
        var (_, dealer) = (range.Add(), range.Add(x: 2));
        var hits = range.Watch<UnitDamagedEvent>();

        foreach (var (hero, health) in new[] { (range.Hero, 10), (range.Friends[0], 400), (range.Friends[1], 10) })
        {
            range.ModelOf(hero).CurrentHealth = health;
            Tell(range, new HeroDamagedEvent { HeroId = hero, UnitDealerId = dealer });
        }

        Assert.Equal(dealer, Assert.Single(hits).UnitId);
        Assert.Equal(range.Get<UnitComponent>(dealer).model.MaxHealth / 2, hits[0].RawAmount);
    }

    /// <summary>
    /// Two uses turn aside the first two blows, and the third kills.
    /// </summary>
    [Fact]
    public void A_deadly_blow_is_turned_aside_as_often_as_the_ability_has_uses()
    {
        Teach([(AbilityReactOnLethalDamageChance, 1)], def => (def.preventDeathOnUse, def.maxUses) = (true, 2));
        for (var blow = 1; blow <= 3; blow++)
        {
            range.Hurt(range.Hero, 1e6);
            Assert.Equal(blow == 3, range.Has<HeroDeadMarker>(range.Hero));
        }
    }

    /// <summary>
    /// Reactions are awaited at 1 and 2, and the shot count is read at that moment. It must be
    /// exactly 3 and 6, so a reaction one shot early or late is noticed.
    /// </summary>
    [Fact]
    public void Every_third_shot_is_the_third_and_the_sixth()
    {
        Teach([(AbilityReactOnShotChance, 1), (AbilityConditionShots, 3)]);
        range.Add();
        range.AllowShooting(true);
        foreach (var shots in new[] { 3, 6 })
        {
            range.Game.RunUntil(() => Reactions == shots / 3);
            Assert.Equal(shots, range.Model.ShotCount);
        }
    }

    [Fact]
    public void A_chain_is_as_long_as_its_table_says()
    {
        Teach([(AbilityReactOnEffectFinishChance, 1), (AbilityChainReacts, 2)]);
        range.Add();
        range.Cast();
        // A second is enough for the whole chain, and a fourth reaction would show up in it as
        // well.
        range.Game.Run(1);
        Assert.Equal(3, Reactions); // once to the grenade, twice to itself
    }

    /// <summary>
    /// The trooper's death must leave the count at 0 and the marksman's raise it to 1. The dead are
    /// not the owner, hence anyOwner.
    /// </summary>
    [Fact]
    public void Only_the_named_kind_of_enemy_counts_when_it_falls()
    {
        Teach([(AbilityReactOnUnitDeathChance, 1)], def => (def.anyOwner, def.conditionDeathUnitKey) = (true, "Desert_1_Marksman"));
        range.Kill(range.Add());
        range.Kill(range.Add("Desert_1_Marksman"));
        range.Game.RunFrames(2);
        Assert.Equal(1, Reactions);
    }

    [Fact]
    public void Shots_can_be_made_to_bounce_and_bounces_to_count()
    {
        Teach([(AbilityReactModifyShotChance, 1), (AbilityProjectileBouncesCount, 1), (AbilityReactOnBouncesCount, 3)]);
        range.Add(z: -1);
        range.Add(x: 1, z: 3);
        range.AllowShooting(true);
        range.Game.RunUntil(() => Reactions == 2);
        // The second reaction is due at the sixth bounce. More bounces may be counted before the
        // wait ends, but a ninth would have brought a third reaction.
        Assert.InRange(range.Model.BouncesCount, 6, 8);
    }

    [Fact]
    public void An_enemy_can_strike_through_cover_and_call_another_while_falling()
    {
        Teach([(AbilityReactOnUnitDeathChance, 1), (AbilityHeroPercentDamage, 0.5), (AbilityReactOnCooldownChance, -1)], def =>
        {
            (def.heroDamageTarget, def.targetsCount) = ("All", 5);
            def.conjureUnit = PracticeRange.Trooper;
        }, "PatchUp");

        range.Kill(range.Add("Desert_1_Medic"));
        range.Game.RunFrames(3);

        Assert.All(range.Heroes, hero => Assert.InRange(range.ModelOf(hero).HealthRatio.ToDoubleUnsafe(), 0.5, 0.51));
        // Only a medic was added and nobody comes unasked, so a trooper can only have been called
        // by the ability.
        Assert.Contains(range.All<UnitComponent>(), unit => range.Get<UnitComponent>(unit).model.Key == PracticeRange.Trooper);
    }

    /// <summary>
    /// The same trooper is killed twice with one revival allowed, so they are up again after the
    /// first time and not after the second.
    /// </summary>
    [Fact]
    public void An_enemy_revives_only_so_often()
    {
        Teach([(AbilityUnitRevivePercent, 0.5)], def => (def.unitReviveTarget, def.revivesCount) = ("All", 1), "PatchUp");
        var trooper = range.Add(x: 2);
        range.Add("Desert_1_Medic");
        foreach (var getsUp in new[] { true, false })
        {
            range.Game.Run(1);
            range.Kill(trooper);
            range.Game.Run(1.2f);
            // The entity may be gone by now, so whether it lives is asked before its marker is.
            Assert.Equal(getsUp, range.Game.World.IsLive(trooper) && !range.Has<UnitDeadMarker>(trooper));
        }
    }

    /// <summary>
    /// In 20 seconds a cooldown of 0.25 leaves about 80 tries, and half of them succeed, around 40.
    /// If a failed try were repeated on the next frame instead of after a cooldown, the count would
    /// come close to 80, far above the limit.
    /// </summary>
    [Fact]
    public void Bad_luck_costs_a_whole_cooldown()
    {
        Teach([(AbilityReactOnCooldownChance, 0.5), (AbilityCooldown, 0.25)]);
        range.Game.Run(20);
        Assert.InRange(Reactions, 25, 55);
    }

    /// <summary>
    /// In the first case the chance is so small that the ability keeps trying in vain. In the
    /// second it is certain, but there is no enemy to damage.
    /// </summary>
    [Theory]
    [InlineData(1e-9, 0)]
    [InlineData(1, 1)]
    public void An_ability_that_waits_for_luck_or_for_a_target_allocates_nothing(double chance, double damage)
    {
        Teach([(AbilityReactOnCooldownChance, chance), (AbilityDamage, damage)]);
        range.Game.Run(6); // past the first report of the frame rate
        var before = GC.GetAllocatedBytesForCurrentThread();
        // The world is updated directly, so that only its own work is measured.
        for (var frame = 0; frame < 100; frame++)
            range.Game.World.Update(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// John has 10 health, the friends 300 and 100. Without a selector only the caster is chosen,
    /// though three are allowed. "ByHealthIncludeCaster" keeps one of the two places for John and
    /// puts him last, although he is the weakest. A custom selector narrows the choice further,
    /// down to nobody when no barricade is destroyed.
    /// </summary>
    [Fact]
    public void Selectors_order_limit_and_place_the_caster()
    {
        Teach([]);
        var (john, others) = (range.Hero, range.Friends);
        (range.Model.CurrentHealth, range.ModelOf(others[0]).CurrentHealth, range.ModelOf(others[1]).CurrentHealth) = (10, 300, 100);
        range.Game.RunFrames(2);

        Assert.Equal([john], Select(null, 3));
        Assert.Equal([john, others[1]], Select("ByHealth", 2));
        Assert.Equal([others[0]], Select("ByHealthDescending", 1));
        Assert.Equal([others[1], others[0]], Select("ByHealthExcludeCaster", 5));
        Assert.Equal([others[1], john], Select("ByHealthIncludeCaster", 2));
        Assert.Empty(Select("All", 0));
        range.Ability(Taught).Def.customSelector = new() { weaponType = "AR" };
        Assert.Equal([john], Select("All", 5));
        range.Ability(Taught).Def.customSelector = new() { specialTarget = "destroyed_barricade" };
        Assert.Empty(Select("All", 5));
    }

    /// <summary>
    /// Defence takes its part off the damage and 200 remains. With exactly 200 health that would
    /// kill, so the rescue is used. One more point of health, or a force field of 1, lets the hero
    /// survive unaided, and the rescue must be kept.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 0)]
    public void A_rescue_is_spent_only_on_a_hit_that_would_fell(int healthToSpare, int forceField, int rescues)
    {
        Teach([(AbilityReactOnLethalDamageChance, 1)], def => def.preventDeathOnUse = true);
        var damage = 200 + range.Model.Defence;
        range.Model.CurrentHealth = damage - range.Model.Defence + healthToSpare;
        range.Publish(new HeroForceFieldApplyRequest(range.Hero, range.Hero, forceField));

        range.Hurt(range.Hero, damage);

        Assert.Equal((rescues, false), (Reactions, range.Model.IsDead));
    }

    static void Tell<T>(PracticeRange range, T happened) where T : struct
    {
        // The event is only seen in the next frame, so frames have to pass before anyone can react
        // to it.
        range.Game.World.Events<T>().NextFrame(happened);
        range.Game.RunFrames(3);
    }

    /// <summary>
    /// Asks the target system directly, as the taught ability would, with the living heroes to
    /// choose from.
    /// </summary>
    Entity[] Select(string? selector, int count)
    {
        var ability = range.All<AbilityComponent>().Select(entity => range.Get<AbilityComponent>(entity)).Single(each => each.model.Key == Taught);
        var targets = range.Game.Get<AbilityTargetSystem>();
        return [.. targets.SelectTargets(ability, selector, targets.LivingHeroes, count)];
    }

    /// <summary>
    /// The numbers are added to what the ability already has, so a negative one lowers it. Both
    /// they and the change are made before the mission is entered. Recording starts after the
    /// range's first half second, so casts from that time are not in the list.
    /// </summary>
    void Teach((AbilityParameter Parameter, double Value)[] numbers, Action<AbilityDef>? change = null, string key = Taught)
    {
        range = new PracticeRange(tier: 6, prepare: prepared =>
        {
            var ability = prepared.Ability(key);
            foreach (var (parameter, value) in numbers)
                ability.Boosts.RegisterAdditiveValue(lessons.Lifetime, parameter, value, BoostInfos.Initial);
            change?.Invoke(ability.Def);
        });
        casts = range.Watch<AbilityCastEvent>();
    }
}
