/*
 * Checks abilities from their table rows to their use in battle: computed numbers, boosts between
 * abilities, costs, cooldowns and requests by the player. A PlayedGame gets small tables of its
 * own, begins, and teaches the skills, which creates the abilities. The tests then change levels,
 * energy or buffs, mostly through commands, and read the result from the models. The expected
 * numbers follow from the rows below, so a change there has to be carried into the tests.
 */
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Units;
using Velmora;
using Velmora.Boosts;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Abilities;

/// <summary>John can blast from the start. From level 5 he trains, which makes him better at it. Troopers can bite.</summary>
public sealed class AbilityTests : IDisposable
{
    /// <summary>
    /// In the formulas n is the level of the skill, which rises at the hero levels listed under its
    /// levels. A row with meta boosts acts on the ability it names, or on the hero's abilities if
    /// it names none, as "Everything" does. "Miscast", "Misaimed" and "Picky" each name something
    /// that does not exist, for the test of broken rows.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("skills",
            """
            ---
            key: "Blast"
            hero_key: "HeroAssaultJohn"
            levels: [1, 5]
            view_order: 1
            ---
            key: "Training"
            hero_key: "HeroAssaultJohn"
            levels: [5]
            ---
            key: "Roar"
            hero_key: "HeroAssaultJohn"
            view_order: 3
            ---
            key: "Bite"
            unit_key: "Desert_1_Unit_1"
            """),
        ("abilities",
            """
            ---
            key: "Blast"
            is_activatable: true
            skill_key: "Blast"
            max_uses: 2
            base: {damage: {add: "2 * n * power"}, shots_count: {add: "1.5"}, buff_stacks: {add: "2.5"}, cooldown: {add: "8"}, extra_heal: {add: "0.1"}}
            react: {chain_bonus_damage: {add: "0.25"}}
            tag: {Tank: {extra_heal: {add: "0.5"}}, AR: {extra_heal: {add: "0.25"}}, Armoured: {extra_damage: {add: "0.5"}}}
            cast: "Slow"
            ---
            key: "Training"
            skill_key: "Training"
            meta_ability_key: "Blast"
            meta: {damage: {add: "10 * n"}, power: {add: "1"}}
            meta_react: {shot_chance: {add: "0.5"}}
            meta_buff: {max_stack: {add: "4"}}
            meta_buff_key: "wet"
            cast: "Quick"
            ---
            key: "Everything"
            skill_key: "Training"
            meta: {cooldown: {add: "1"}}
            meta_react: {shot_chance: {add: "0.25"}}
            cast: "Quick"
            ---
            key: "Roar"
            is_activatable: true
            skill_key: "Roar"
            cast_condition_expression: "PlayerImmortality"
            consume_buff_key: "wet"
            consume_buff_stacks: 3
            cast: "Quick"
            ---
            key: "Bite"
            is_activatable: true
            skill_key: "Bite"
            cast: "Slow"
            ---
            key: "Miscast"
            is_activatable: true
            skill_key: "Roar"
            cast: "Quik"
            ---
            key: "Misaimed"
            skill_key: "Roar"
            heal_target: "Nearest"
            cast: "Quick"
            ---
            key: "Picky"
            skill_key: "Roar"
            overwrite_selector: {weapon_type: "Bow"}
            cast: "Quick"
            """),
        ("ability_casts",
            """
            ---
            key: "Slow"
            cast_delay: 0.5
            projectile: "Rocket"
            ---
            key: "Quick"
            """),
        ("buffs",
            """
            ---
            key: "wet"
            ability_key: "Blast"
            base: {max_stack: {add: "1"}}
            """),
        ("buff_modifiers", "")).Begin().TeachSkills();

    AbilitiesModel Abilities => game.Get<AbilitiesModel>();

    HeroModel John => game.Hero(CoreConstants.Heroes.John);

    /// <summary>
    /// Looked up anew on each use, so it also finds the ability that takes the place of a destroyed
    /// one.
    /// </summary>
    AbilityModel Blast => Find("Blast");

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_tables_make_the_numbers()
    {
        // At level 1 with power 1 the damage is 2 * 1 * 1. The 1.5 shots and the 2.5 stacks both
        // come out as 2, as when a half is rounded to the even neighbour.
        Assert.Equal((2, 0, 2, 2), (Blast.UnitDamage, Blast.HeroDamage, Blast.ShotsCount, Blast.BuffStacks));
        // The cast of "Blast" has a projectile, and that of "Roar" has none.
        Assert.Equal((false, true), (Blast.UseDirectDamage, Find("Roar").UseDirectDamage));

        // An ability without boosts has one shot, one stack and nothing else.
        var bite = Find("Bite");
        Assert.Equal((1, 1, 1, 0, false), (bite.ShotsCount, bite.BuffStacks, bite.Power, bite.MaxCooldown, bite.ProjectileBounceOnDeath));
        Assert.Equal("Desert_1_Unit_1", bite.OwnerKey);
    }

    [Fact]
    public void An_ability_makes_others_better_while_its_skill_is_active()
    {
        var wet = Wet(1);
        Assert.Equal((2, 8, 1), (Blast.UnitDamage, Blast.MaxCooldown, wet.MaxStack));
        Assert.Equal(0, Blast.ReactOnShotChance);

        // Level 5 is the second step of "Blast" and the first of "Training", so n is 2 for the one
        // and 1 for the other. The cooldown becomes 8 + 1 through "Everything", and "wet" can hold
        // 1 + 4 stacks.
        SetLevel(5);
        // At skill level 2 with twice the power, and 10 from the training.
        Assert.Equal((2 * 2 * 2 + 10, 9, 5), (Blast.UnitDamage, Blast.MaxCooldown, wet.MaxStack));
        // "Roar" has no cooldown in its own row, so this is the 1 from "Everything" alone. "Bite"
        // belongs to a unit and gets nothing from a hero's training.
        Assert.Equal(1, Find("Roar").MaxCooldown);
        Assert.Equal(0, Find("Bite").MaxCooldown);
        // Only an ability that is named reacts more often.
        Assert.Equal((0.5, 0), (Blast.ReactOnShotChance, Find("Roar").ReactOnShotChance));

        // Descriptions tell what each ability does by itself.
        Assert.Equal(4, Blast.PreviewBoosts.GetValue(AbilityParameter.AbilityDamage));
        // The 4 above is 2 * 2 * 1, without the power and damage from the training. What
        // "Training" gives to others is shown with itself instead.
        Assert.Equal(10, Find("Training").PreviewBoosts.GetValue(AbilityParameter.AbilityDamage));
        Assert.Equal(4, Find("Training").PreviewBuffBoosts.GetValue(BuffParameter.BuffMaxStack));

        // The boost also acts on abilities that are created later.
        game.Execute(new DestroyAbilityCommand(Blast.Guid));
        game.TeachSkills();
        Assert.Equal(18, Blast.UnitDamage);
    }

    [Fact]
    public void Roles_and_weapons_get_more_of_an_ability()
    {
        // The base of 0.1 is for everyone, and matching tags are added to it: 0.1 + 0.25 for AR
        // makes 0.35, 0.1 + 0.5 + 0.25 for a Tank with AR makes 0.85, and without a match 0.1
        // remains.
        Assert.Equal(0.35, Blast.GetExtraHealPercent(John).ToDoubleUnsafe(), 1e-9);
        Assert.Equal(0.85, Blast.GetExtraHealPercent(game.Hero("Hero_Mason")).ToDoubleUnsafe(), 1e-9);
        Assert.Equal(0.1, Blast.GetExtraHealPercent(game.Hero("Hero_Veil")).ToDoubleUnsafe(), 1e-9);
    }

    [Fact]
    public void Some_kinds_of_enemies_suffer_more_from_an_ability()
    {
        // The tag is put on the definition of this kind only, so the row for Armoured adds its 0.5
        // there and nothing for the other unit.
        game.Get<UnitsModel>().Get("Desert_1_Bulwark").Def.boostTag = new BoostTag("Armoured");
        Assert.Equal((0.5, 0), (Blast.GetExtraDamagePercent(Meet("Desert_1_Bulwark")), Blast.GetExtraDamagePercent(Meet("Desert_1_Unit_1"))));

        AliveUnitModel Meet(string kind) => game.Get<AliveUnitsModel>().GetByGuid(game.Host.World.Execute(new SpawnUnitCommand(kind, null), default(string))!);
    }

    [Theory]
    [InlineData(0, 200)]
    [InlineData(1, 250)]
    [InlineData(2, 500)]
    public void An_ability_that_goes_on_by_itself_hits_harder_each_time(int chain, int damage)
    {
        Blast.ReactsChain = chain;
        // A damage of 2 on an attack of 100 makes 200. The first reaction adds the bonus of 0.25,
        // which makes 250, and the second hits for twice that.
        Assert.Equal(damage, Blast.CalculateUnitFinalDamage(100));
    }

    [Fact]
    public void A_cast_takes_energy_and_time_until_the_battle_is_over()
    {
        John.Data.CurrentEnergy.Value = 1;
        game.Execute(new CastAbilityCommand(Blast.Guid));
        Assert.Equal((0, 8, 1), (John.Energy, Blast.Cooldown, Blast.Uses));
        Assert.Equal((0.5f, 0f, false), (Blast.CastTime, Blast.CastProgress, Blast.CooldownExpired));
        // CastTime is what is left of the delay of 0.5, so at 0.25 half of the cast is done.
        Blast.CastTime = 0.25f;
        Assert.Equal(0.5f, Blast.CastProgress);

        Assert.True(Blast.HasUses);
        // Energy is at 0 and the cooldown is running, yet the command counts a second use, which
        // reaches the two of max_uses.
        game.Execute(new CastAbilityCommand(Blast.Guid));
        Assert.False(Blast.HasUses);

        Blast.ReactsChain = 3;
        game.Execute(new CleanupLocationAbilitiesCommand());
        Assert.Equal((0, 0, 0, true), (Blast.Cooldown, Blast.Uses, Blast.ReactsChain, Blast.HasUses));
    }

    [Fact]
    public void What_takes_no_time_is_done_at_once()
    {
        John.Data.CurrentEnergy.Value = 1;
        game.Execute(new CastAbilityCommand(Find("Training").Guid));
        // "Quick" has no delay, so there is nothing to divide by, and the cast has to count as
        // finished from the start.
        Assert.Equal(1, Find("Training").CastProgress);
        Assert.Equal(1, John.Energy); // only what the player uses costs energy
    }

    [Fact]
    public void An_ability_with_a_broken_row_is_left_out_and_costs_nothing()
    {
        Assert.DoesNotContain(Abilities.Values, ability => ability.Key is "Miscast" or "Misaimed" or "Picky");
        Assert.Equal(
        [
            "The ability 'Miscast' is left out: there is no AbilityCastDef 'Quik'",
            "The ability 'Misaimed' is left out: there is no TargetSelectorDef 'Nearest'",
            "The ability 'Picky' is left out: there is no WeaponType 'Bow'",
        ], game.Errors);

        John.Data.CurrentEnergy.Value = 1;
        game.Execute(new CastAbilityCommand("x"));
        game.Execute(new DestroyAbilityCommand("x"));
        // The first three errors came from the tables. An unknown guid adds a line for each
        // command, throws nothing and takes no energy.
        Assert.Equal(["Invalid skill guid - x", "No ability with guid - x"], game.Errors[3..]);
        Assert.Equal(1, John.Energy);
    }

    [Fact]
    public void The_player_asks_for_the_foremost_skill_that_can_be_cast()
    {
        game.Execute(new RequestSkillCastCommand(John.Guid));
        // "Roar" can't be cast yet, so the choice falls on "Blast". Once both can be cast, "Roar"
        // is chosen below, as its view_order of 3 is the higher one.
        Assert.Equal(["Blast"], Requested());
        game.Execute(new ClearSkillCastRequestCommand(Blast.SkillGuid));
        Assert.Empty(Requested());

        // Roaring needs three stacks of a buff, whoever has them, and its condition.
        var (first, _) = (Wet(1), Wet(2));
        // The stacks are there, 1 + 2 from two buffs, but the condition is not met until the
        // property is set.
        Assert.False(Find("Roar").CanCast);
        game.Execute(new SetBoolGamePropertyCommand(Domain.GameProperties.Booleans.PlayerImmortality, true));
        Assert.True(Find("Roar").CanCast);
        game.Execute(new RequestSkillCastCommand(John.Guid));
        Assert.Equal(["Roar"], Requested());
        game.Execute(new CleanupLocationSkillsCommand());
        Assert.Empty(Requested());

        game.Execute(new CancelBuffCommand(first.Guid));
        // Without the first buff 2 stacks are left, one too few.
        Assert.False(Find("Roar").CanCast);
        game.Execute(new CleanupLocationBuffsCommand());
        Assert.Empty(game.Get<AliveBuffsModel>().Values);
    }

    [Fact]
    public void A_table_can_choose_other_targets_than_the_named_ones()
    {
        Assert.Same(TargetSelectors.CasterOnly, Blast.GetTargetSelector(null));
        Assert.Same(TargetSelectors.ByHealth, Blast.GetTargetSelector("ByHealth"));
        // Asked directly, an unknown name throws, whereas a table row with such a name is left out
        // with an error.
        Assert.Throws<ArgumentException>(() => Blast.GetTargetSelector("Nearest"));
    }

    AbilityModel Find(string key) => Abilities.Values.First(ability => ability.Key == key);

    /// <summary>
    /// The command returns the guid of the new buff, which leads to its model. John is both the one
    /// who gives it and the one who has it.
    /// </summary>
    AliveBuffModel Wet(int stacks) =>
        game.Get<AliveBuffsModel>().GetByGuid(game.Host.World.Execute(new CreateBuffCommand("wet", John.Guid, John.Guid, stacks), default(string))!);

    IEnumerable<string> Requested() => game.Get<SkillsModel>().Values.Where(skill => skill.UseRequested).Select(skill => skill.Key);

    /// <summary>
    /// The level belongs to the slot, so this works only while John has one.
    /// </summary>
    void SetLevel(int level) => game.Change(() => John.Slot!.Data.Lvl.Value = level);
}
