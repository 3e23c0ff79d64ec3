/*
 * Checks the buff tables that the game itself uses, where the other buff tests bring rows of their
 * own. One test gives every buff that has an owner and expects all its modifiers to act; the
 * others check names and previews. The checks run row by row through AuthoredRows, and errors
 * logged by the game are checked separately through Faults.
 */
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Bursts;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Tests.Definitions;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Velmora;

namespace Game.Domain.Tests.Buffs;

/// <summary>What the rules take for granted of the game's own buffs.</summary>
[Trait("Checks", "Content")]
public sealed class BuffTablesTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame().Begin().TeachSkills();

    GameDef Tables => game.Get<GameDef>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_buff_acts_with_all_that_its_owner_has_learned_in_the_end()
    {
        // Errors from starting the game are checked first, so that they are not put down to the
        // buffs given below.
        Faults.AssertNone(game.Errors);
        game.Change(() =>
        {
            game.Data.AliveUnits.Lookup.Create("trooper").Key.Value = "Desert_1_Unit_1";
            // A modifier may depend on a burst or a tier, so every burst gets level 1 and its hero
            // tier 15 before the first buff is given.
            foreach (var burst in game.Get<BurstsModel>().Values)
                (burst.Data.Lvl.Value, burst.Hero!.Data.Tier.Value) = (1, 15);
        });
        AuthoredRows.CheckAll("buffs", Tables.Buffs.Items, def =>
        {
            var skill = Tables.Skills.Get(Tables.Abilities.Get(def.abilityKey).skillKey);
            if (skill is { heroKey: null, unitKey: null })
                return; // nobody has learned to give it yet
            // A hero's buff is given by that hero to itself. For a unit's skill the owner stays
            // null and the trooper created above is the target.
            var owner = skill.heroKey == null ? null : game.Hero(skill.heroKey).Guid;
            var guid = game.Host.World.Execute(new CreateBuffCommand(def.key, owner, owner ?? "trooper", 1), default(string))!;
            Assert.All(game.Get<AliveBuffsModel>().GetByGuid(guid).Modifiers, modifier => Assert.True(modifier.IsActive, modifier.Def.key));
        });
        Faults.AssertNone(game.Errors);
    }

    [Fact]
    public void Every_buff_has_a_name() => AuthoredRows.CheckTexts("buffs", Tables.Buffs.Items, static buff => [BoostInfos.Buff(buff.key).LocalizationKey]);

    [Fact]
    public void Every_buff_can_be_described_before_it_is_given()
    {
        Assert.Equal(Tables.Buffs.Items.Select(buff => buff.key), game.Get<BuffsModel>().Values.Select(buff => buff.Key));
        AuthoredRows.CheckAll("buffs", Tables.Buffs.Items, def =>
        {
            var buff = game.Get<BuffsModel>().Get(def.key);
            Assert.True(buff.MaxStack >= 1, "needs a max_stack of at least 1");
            // Only 0 is ruled out, because a negative duration is a valid way to write a buff
            // without a time limit.
            Assert.NotEqual(0, buff.GetParameterValue(BuffParameter.BuffMaxDuration));
            foreach (var modifier in buff.Modifiers)
            {
                // Lines are collected from the hero, unit and weapon previews together, with no
                // parameter filtered out. A modifier may leave two of the three empty, but one
                // that boosts nothing in any of them fails.
                var lines = BoostItemInfo.Build(HeroModel.GetBoostOutputType, _ => true, modifier.HeroesBoostPreview)
                    .Concat(BoostItemInfo.Build(AliveUnitModel.GetBoostOutputType, _ => true, modifier.UnitsBoostPreview))
                    .Concat(BoostItemInfo.Build(WeaponModel.GetBoostOutputType, _ => true, modifier.WeaponsBoostPreview));
                Assert.NotEmpty(lines);
            }
        });
        Faults.AssertNone(game.Errors);
    }
}
