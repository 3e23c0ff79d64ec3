/*
 * Builds the small game that the buff tests share and gives them short ways to reach its heroes,
 * trooper and living buffs. The four tables below replace those of the game, and their keys refer
 * to each other: modifiers to buffs, buffs to abilities, abilities to skills. xUnit creates the
 * test class anew for each test case, so every case starts with a fresh game and disposes of it. A
 * changed number here changes expected values in the derived classes.
 */
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Units;
using Velmora;

namespace Game.Domain.Tests.Buffs;

/// <summary>A game with a few buffs whose numbers are easy to work out. John can cheer from the start and sing from level 5, troopers can wave a flag.</summary>
public abstract class BuffsTestBase : IDisposable
{
    /// <summary>
    /// The levels are hero levels at which a skill gains a level: at hero level 5 Cheer has level 2
    /// and Song level 1.
    /// </summary>
    const string Skills = """
        ---
        key: "Cheer"
        hero_key: "HeroAssaultJohn"
        levels: [1, 5]
        ---
        key: "Song"
        hero_key: "HeroAssaultJohn"
        levels: [5]
        ---
        key: "Flag"
        unit_key: "Desert_1_Unit_1"
        """;

    const string Abilities = """
        ---
        key: "Cheer"
        skill_key: "Cheer"
        hero_buff: "brave"
        base: {power: {add: "1"}}
        cast: "Shot"
        ---
        key: "Song"
        skill_key: "Song"
        cast: "Shot"
        ---
        key: "Flag"
        skill_key: "Flag"
        cast: "Shot"
        """;

    /// <summary>
    /// A duration of -1 makes the buff untimed. The brave buff lasts 4 * 2 = 8 at level 2 of Cheer
    /// and is full at 3 stacks.
    /// </summary>
    const string Buffs = """
        ---
        key: "brave"
        ability_key: "Cheer"
        base: {max_duration: {add: "4 * n"}, max_stack: {add: "3"}}
        ---
        key: "moved"
        ability_key: "Song"
        base: {max_duration: {add: "-1"}}
        ---
        key: "afraid"
        ability_key: "Flag"
        base: {max_duration: {add: "h_health"}, max_stack: {add: "1"}}
        """;

    /// <summary>
    /// The rows of one buff keep this order in its Modifiers, which the preview tests address by
    /// index. The row brave_of_nobody has no ability_key on purpose, to show that such a row does
    /// not act.
    /// </summary>
    const string Modifiers = """
        ---
        key: "brave_hero"
        buff_key: "brave"
        ability_key: "Cheer"
        hero: {damage: {percent: "100 * s"}, transfer_damage: {add: "0.5 * (1 - is_owner)"}}
        hero_owner: {resist: {add: "0.1 * power * t"}}
        weapon: {extra_accuracy: {add: "0.1 + 0.1 * t"}}
        unit: {vulnerability: {add: "0.3"}}
        upgrade_ability_key: "Song"
        upgrade_ability: {cooldown: {add: "7"}}
        ---
        key: "brave_among_the_afraid"
        buff_key: "brave"
        ability_key: "Cheer"
        condition_expression: "afraid_exists"
        hero: {deflect: {add: "0.5 * is_SMG + 0.25 * is_Support + is_AR"}}
        ---
        key: "brave_of_nobody"
        buff_key: "brave"
        hero: {life_steal: {add: "1"}}
        ---
        key: "moved_hero"
        buff_key: "moved"
        ability_key: "Song"
        hero: {life_steal: {add: "1 - afraid_exists"}}
        """;

    internal BuffsTestBase()
    {
        Game = new PlayedGame(("skills", Skills), ("abilities", Abilities), ("buffs", Buffs), ("buff_modifiers", Modifiers)).Begin().TeachSkills();
        // Skills alone put no enemy into the battle, so the trooper is written straight into the
        // saved data, under the guid that the tests use as a target.
        Game.Change(() => Game.Data.AliveUnits.Lookup.Create("trooper").Key.Value = "Desert_1_Unit_1");
    }

    private protected PlayedGame Game { get; }

    private protected HeroModel John => Game.Hero("HeroAssaultJohn");

    /// <summary>Has a submachine gun and the role Support.</summary>
    private protected HeroModel Seventeen => Game.Hero("Hero_Girl_17");

    private protected AliveUnitModel Trooper => Game.Get<AliveUnitsModel>().GetByGuid("trooper");

    private protected AliveBuffsModel AliveBuffs => Game.Get<AliveBuffsModel>();

    public void Dispose() => Game.Dispose();

    /// <summary>
    /// The command returns the guid of the new buff, or null if the key is unknown, so this helper
    /// is only for keys that exist.
    /// </summary>
    private protected AliveBuffModel Give(string buffKey, string? owner, string target, int stacks = 1) =>
        AliveBuffs.GetByGuid(Game.Host.World.Execute(new CreateBuffCommand(buffKey, owner, target, stacks), default(string))!);

    /// <summary>
    /// The level belongs to the slot in which the hero stands, so the hero must have one.
    /// </summary>
    private protected void SetLevel(HeroModel hero, int level) => Game.Change(() => hero.Slot!.Data.Lvl.Value = level);
}
