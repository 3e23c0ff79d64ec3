/*
 * Checks how buffs act in a running game. Each test gives buffs through the helpers of the base
 * class, sends commands that stack, unstack or cancel them, and reads heroes, weapons, abilities
 * and units to see what changed. The expected numbers follow from the formulas in the base class
 * tables. Refused commands are recognised by the messages they leave in Game.Errors.
 */
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Weapons;
using Velmora;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Tests.Buffs;

public class AliveBuffTests : BuffsTestBase
{
    [Fact]
    public void A_buff_acts_with_every_stack_until_it_is_cancelled()
    {
        var (damage, accuracy) = (Seventeen.Damage, Seventeen.Weapon.ExtraAccuracyPercent);
        var buff = Give("brave", John.Guid, Seventeen.Guid);
        // One stack adds 100 * 1 percent, which doubles the damage; the second stack below makes
        // it three times the base.
        Assert.Equal(2 * damage, Seventeen.Damage);
        Assert.Equal(accuracy + 0.2, Seventeen.Weapon.ExtraAccuracyPercent);
        // The hero_owner part goes to John, the giver, although Seventeen is the target. The
        // accuracy gain of 0.1 + 0.1 * t = 0.2 means t is 1, so power works out at 2 here.
        Assert.Equal(0.2f, John.Resist, 1e-5);
        Assert.Equal(7, Song.MaxCooldown);

        Assert.True(Game.Host.World.Execute(new StackBuffCommand(buff.Guid, 1), false));
        Assert.Equal(3 * damage, Seventeen.Damage);
        Game.Execute(new UnstackBuffCommand(buff.Guid));
        Game.Execute(new UnstackBuffCommand(buff.Guid));
        // Without stacks the bonus is 100 * 0 = 0, yet the buff stays active and keeps its target
        // until it is cancelled.
        Assert.Equal((true, true, damage), (buff.IsExpired, buff.IsActive, Seventeen.Damage));
        Assert.Equal([buff], AliveBuffs.SelectByTarget(Seventeen.Guid));

        Game.Execute(new CancelBuffCommand(buff.Guid));
        // Cancelling twice is allowed: the second call reports no error.
        Game.Execute(new CancelBuffCommand(buff.Guid));
        Assert.Empty(AliveBuffs.SelectByTarget(Seventeen.Guid));
        // A cancelled buff leaves the list of its target but stays in Values.
        Assert.Equal([buff], AliveBuffs.Values);
        Assert.Equal((accuracy, 0, 0), (Seventeen.Weapon.ExtraAccuracyPercent, John.Resist, Song.MaxCooldown));
        // Nothing that is over may slow the battle down.
        Assert.False(John.Boosts.HasAnyBoost(HeroParameter.HeroResistPercent));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void A_buff_changes_the_weapon_of_its_hero_only_while_gear_reaches_all_weapons_of_the_kind()
    {
        var dot = Game.Hero("Hero_Pilot");
        // Both heroes must carry the same kind of weapon, or the gear registered below would not
        // reach them both.
        Assert.Equal(Seventeen.WeaponKey, dot.WeaponKey);
        var accuracy = dot.Weapon.ExtraAccuracyPercent;

        Give("brave", John.Guid, Seventeen.Guid);
        Assert.Equal((accuracy + 0.2, accuracy), (Seventeen.Weapon.ExtraAccuracyPercent, dot.Weapon.ExtraAccuracyPercent));

        var sights = new WeaponBoostsDef { extraAccuracy = new BigDoubleBoostDef { additive = new FormulaBigDouble("0.5") } };
        // The boost is registered under the weapon key and not for a hero, so both weapons gain
        // 0.5. Seventeen has the buff on top: 0.2 + 0.5 = 0.7.
        Game.Get<WeaponsModel>().RegisterBoost(dot.WeaponKey, dot.Lifetime, sights, new(dot.Lifetime), BoostInfos.Item("Sights"), _ => true);
        Assert.Equal((accuracy + 0.7, accuracy + 0.5), (Seventeen.Weapon.ExtraAccuracyPercent, dot.Weapon.ExtraAccuracyPercent));
        Assert.Equal(["BUFF", "ITEM"], Seventeen.Weapon.Boosts.CreateDetails(WeaponParameter.WeaponExtraAccuracyPercent).EnumerateAll().Select(item => item.Info.Category));
    }

    [Fact]
    public void A_buff_waits_for_the_ability_that_it_belongs_to()
    {
        var buff = Give("moved", John.Guid, Seventeen.Guid);
        Assert.Equal((0, false), (Seventeen.LifeSteal, buff.IsTimed));
        // Song is learned at level 5. The buff given earlier then starts to act without being
        // given again, and life steal becomes 1 - 0 = 1.
        SetLevel(John, 5);
        Assert.Equal(1, Seventeen.LifeSteal);

        // A row without an ability never acts.
        Give("brave", John.Guid, John.Guid);
        Assert.Equal(0, John.LifeSteal);
    }

    [Fact]
    public void Formulas_know_whether_a_buff_is_there_and_who_has_it()
    {
        Give("brave", John.Guid, Seventeen.Guid);
        Give("brave", John.Guid, John.Guid);
        Assert.Equal((0, 0), (Seventeen.Deflect, John.Deflect));

        var fear = Give("afraid", null, Seventeen.Guid);
        // Seventeen gets 0.5 for the SMG and 0.25 for Support, John 1 for the AR. Only Seventeen
        // is afraid, yet John's value changes too, so afraid_exists does not depend on who bears
        // the buff.
        Assert.Equal((0.75f, 1f), (Seventeen.Deflect, John.Deflect));
        Game.Execute(new CancelBuffCommand(fear.Guid));
        Assert.Equal((0, 0), (Seventeen.Deflect, John.Deflect));
    }

    [Fact]
    public void Damage_is_passed_on_only_by_those_who_are_protected()
    {
        // The formula 0.5 * (1 - is_owner) gives 0.5 to another hero and 0 to John himself, and a
        // boost of 0 does not count as a transfer.
        Assert.True(Give("brave", John.Guid, Seventeen.Guid).HasDamageTransferBoost);
        Assert.False(Give("brave", John.Guid, John.Guid).HasDamageTransferBoost);
    }

    [Fact]
    public void Enemies_give_and_take_buffs()
    {
        var mark = Give("brave", John.Guid, Trooper.Guid);
        Assert.Equal(0.3, Trooper.VulnerabilityPercent.ToDoubleUnsafe(), 1e-9);
        Assert.Equal((null, null, null), (mark.TargetHero, mark.Role, mark.WeaponType));

        var fear = Give("afraid", null, John.Guid);
        // No owner was passed, so it is found through the ability of the buff: Flag belongs to a
        // skill with this unit_key. The duration formula h_health then reads the health of that
        // unit.
        Assert.Equal("Desert_1_Unit_1", fear.OwnerKey);
        Assert.Equal(fear.OwnerUnit!.MaxHealth.ToFloatUnsafe(), fear.MaxDuration);
    }

    [Fact]
    public void The_time_of_a_buff_grows_with_its_ability_until_the_battle_counts_it_down()
    {
        SetLevel(John, 5);
        var buff = Give("brave", John.Guid, John.Guid);
        // At slot level 5 Cheer has level 2, so 4 * n gives 8. FirstDuration equals MaxDuration
        // until it is written, and writing it leaves MaxDuration alone.
        Assert.Equal((8, 8), (buff.MaxDuration, buff.FirstDuration));
        buff.FirstDuration = 3;
        Assert.Equal((8, 3), (buff.MaxDuration, buff.FirstDuration));
    }

    /// <summary>
    /// The limit of 3 is compared with the stacks already present, not with the sum: 2 + 3 gives 5,
    /// while a buff that already has 3 takes no more.
    /// </summary>
    [Theory]
    [InlineData(2, 3, true, 5)]
    [InlineData(3, 1, false, 3)]
    public void Stacks_are_added_to_a_buff_that_is_not_full(int present, int added, bool isAdded, int result)
    {
        var buff = Give("brave", John.Guid, John.Guid, present);
        Assert.Equal(isAdded, Game.Host.World.Execute(new StackBuffCommand(buff.Guid, added), false));
        Assert.Equal(result, buff.Stacks);
        Assert.Equal(isAdded ? [] : ["Maximum stack count: " + buff.Guid], Game.Errors);
    }

    [Fact]
    public void Buffs_that_do_not_exist_are_reported()
    {
        Assert.Null(Game.Host.World.Execute(new CreateBuffCommand("brav", null, John.Guid, 1), default(string)));
        Assert.False(Game.Host.World.Execute(new StackBuffCommand("x", 1), false));
        Game.Execute(new UnstackBuffCommand("x"));
        Game.Execute(new CancelBuffCommand("x"));
        var expired = Give("brave", John.Guid, John.Guid, stacks: 0);
        Game.Execute(new UnstackBuffCommand(expired.Guid));
        // Three commands name the missing buff x, but only two messages about it are expected. A
        // buff created with no stacks exists all the same and counts as expired.
        Assert.Equal(["No buff with key - brav", "Buff x not found", "Buff x not found", $"Buff {expired.Guid} is already expired"], Game.Errors);
        Assert.Equal([expired], AliveBuffs.Values);
    }

    AbilityModel Song => Game.Get<AbilitiesModel>().Values.First(ability => ability.Key == "Song");
}
