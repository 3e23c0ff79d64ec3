/*
 * Compares the placeholders in ability texts with the numbers that AbilityArguments computes. The
 * main test raises each hero skill level by level, and Check collects faults in a list, as does
 * Hear for log lines, so that Tell can report them together. Raise writes to the shared saved
 * game, so the numbers depend on the level set last. The other tests compare those numbers between
 * levels, stacks and orders of reading.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Hosting;
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Tests.Definitions;
using Velmora.Localization;
using Velmora.Numerics;

namespace Game.Domain.Tests.Skills;

/// <summary>The text of an ability and the numbers for it come from different files. Here they meet: all abilities of all heroes, at all levels, in all languages.</summary>
[Trait("Checks", "Content")]
public sealed partial class AbilityTextTests : IDisposable
{
    const int MostArguments = 7;

    readonly PlayedGame game = new PlayedGame().Begin().TeachSkills();
    readonly Dictionary<string, List<(string Lang, string Text)>> texts = ReadTexts();
    readonly List<(AbilityModel? Ability, int? Lvl, string Fault, string? Lang)> faults = [];
    /// <summary>
    /// The ability checked last, to which Blame ties a fault; null until the first Check.
    /// </summary>
    AbilityModel? described;

    /// <summary>
    /// Listening starts once the game and the texts are loaded, so what is logged before isn't a
    /// fault here.
    /// </summary>
    public AbilityTextTests() => Log.Written += Hear;

    /// <summary>
    /// Matches placeholders such as {arg0_percent}: the first group is a single digit, the index of
    /// the number, and the second tells how it is shown.
    /// </summary>
    [GeneratedRegex(@"\{(?:arg(\d)_(value|percent))\}")]
    static partial Regex Argument { get; }

    public void Dispose()
    {
        Log.Written -= Hear;
        game.Dispose();
    }

    [Fact]
    public void Every_text_has_exactly_the_numbers_that_it_shows()
    {
        // TeachSkills also gives skills to enemies; those have no hero and are left out.
        foreach (var skill in game.Get<SkillsModel>().Values.Where(static skill => skill.HeroKey != null))
            for (var lvl = 1; lvl <= skill.MaxLvl; lvl++)
            {
                Raise(skill, lvl);
                foreach (var ability in game.Get<AbilitiesModel>().FindBySkill(skill.Guid))
                    Check(ability);
            }
        Faults.AssertNone(Tell());
    }

    [Fact]
    public void The_next_level_has_the_numbers_that_it_will_have()
    {
        var ability = game.Get<AbilitiesModel>().Values.First(static ability => ability.Key == "BurningRocket");
        // Has to be read before Raise, while the skill is still below level 2, or it would be no
        // forecast.
        var promised = Find(ability, lvl: 2);
        // If both levels had the same numbers, the comparison at the end would prove nothing.
        Assert.NotEqual(promised, Find(ability, lvl: 1));
        Raise(ability.Skill, 2);
        Assert.Equal(promised, Find(ability, ability.Lvl));
    }

    [Fact]
    public void A_buff_that_comes_several_times_at_once_is_told_as_a_whole()
    {
        var ability = game.Get<AbilitiesModel>().Values.First(static ability => ability.Key == "LongBurst");
        var told = Find(ability, lvl: 1)[0];
        var buff = game.Get<BuffsModel>().Get(ability.HeroBuff!);
        // With a single stack the preview gives the share of one, so the told number divided by it
        // must equal the number of stacks.
        buff.Stacks = 1;
        var once = buff.Modifiers.First(modifier => modifier.Def.abilityKey == ability.Key).WeaponsBoostPreview.GetValue(WeaponParameter.WeaponExtraFireRatePercent);
        Assert.Equal((double)ability.BuffStacks, (told / once).ToDoubleUnsafe(), 3);
        Assert.True(ability.BuffStacks > 1);
    }

    // Descriptions share the models of buffs, so one could change the numbers of another.
    [Fact]
    public void A_text_says_the_same_whichever_was_read_before()
    {
        var abilities = game.Get<AbilitiesModel>().Values.Where(static ability => ability.IsHeroOwner).ToList();
        var first = abilities.ConvertAll(ability => Find(ability, lvl: 1));
        // Going backwards gives each ability a different predecessor than in the first pass, so
        // anything left behind in a shared buff would change its numbers.
        for (var i = abilities.Count - 1; i >= 0; i--)
            Assert.Equal(first[i], Find(abilities[i], lvl: 1));
    }

    /// <summary>
    /// One table of each page, that of KeyLanguage, holds the keys, and the others hold texts in
    /// the same order. Zip pairs them by position, and surplus entries on either side are dropped.
    /// The result maps a key to its text in each language.
    /// </summary>
    static Dictionary<string, List<(string Lang, string Text)>> ReadTexts()
    {
        var assets = new AssetStore(AssetStore.FindContent());
        assets.Register(static file => new LocalizationPage(file));
        var texts =
            from address in assets.Addresses("Localizations")
            let tables = assets.Load<LocalizationPage>(address).Tables.ToList()
            let keys = tables.Find(static table => table.Lang == LocalizationService.KeyLanguage)!
            from table in tables.Where(table => table != keys)
            from text in keys.Values.Zip(table.Values)
            group (table.Lang, text.Second) by text.First;
        return texts.ToDictionary(static group => group.Key, static group => group.ToList());
    }

    // As a player would: the levels of hero or burst first, then the tiers.
    void Raise(SkillModel skill, int lvl)
    {
        // Levels past the last one stay at the last. A skill without levels gives index -1, for
        // which ElementAtOrDefault returns 0.
        var level = skill.Levels.ElementAtOrDefault(Math.Min(lvl, skill.Levels.Count) - 1);
        // Tiers begin where levels end: with no levels, lvl 3 takes the third tier; with 3 levels,
        // lvl 5 takes the second. Max holds the index at the first tier until then.
        var tier = skill.Tiers.ElementAtOrDefault(Math.Max(0, lvl - skill.Levels.Count - 1));
        game.Change(() =>
        {
            // The level of a hero belongs to the squad slot, so the hero is put into the first
            // slot before the level is set.
            var slot = game.Get<SquadSlotsModel>().Values[0];
            slot.Data.HeroGuid.Value = skill.Hero!.Guid;
            if (skill.IsBurst)
                skill.Burst.Data.Lvl.Value = level;
            else
                slot.Data.Lvl.Value = Math.Max(1, level);
            // A burst needs its unlocking tier even when the skill asks for less; other skills
            // need at least the lowest tier.
            skill.Hero.Data.Tier.Value = Math.Max(tier, skill.IsBurst ? skill.BurstUnlockTier : CoreConstants.Heroes.MIN_TIER);
        });
        // Proves that the saved values really give the wanted level. The key is on both sides only
        // to name the skill in a failure.
        Assert.Equal((skill.Key, lvl), (skill.Key, skill.Lvl));
    }

    void Check(AbilityModel ability)
    {
        described = ability;
        var numbers = Find(ability, ability.Lvl);
        if (numbers.Count > MostArguments)
            Blame($"has {numbers.Count} numbers, and {MostArguments} can be shown");
        if (!texts.TryGetValue("ABILITY_INFO_" + ability.Key, out var translations))
            Blame($"has no text 'ABILITY_INFO_{ability.Key}' in content/Localizations");
        // Without a text there is nothing to go through, and the fault is already noted.
        foreach (var (lang, text) in translations ?? [])
        {
            var shown = Argument.Matches(text).Select(static match => (Index: int.Parse(match.Groups[1].Value), IsPercent: match.Groups[2].Value == "percent")).ToList();
            // Both sides become sorted names without repeats, so a number may be shown twice. With
            // two numbers, a text that uses arg0 and arg2 gives "arg0, arg2" instead of "arg0,
            // arg1".
            var (found, wanted) = (Name(shown.Select(static argument => argument.Index)), Name(Enumerable.Range(0, numbers.Count)));
            if (found != wanted)
                Blame($"shows {found} instead of {wanted}", lang);
            // Indexes past the end were reported above and would throw here.
            foreach (var (index, isPercent) in shown.Where(argument => argument.Index < numbers.Count))
                if (BigString.ToString(numbers[index] * (isPercent ? 100 : 1)) == "0")
                    Blame($"shows arg{index}, which is 0,", lang);
        }
    }

    /// <summary>
    /// An empty list becomes "no number", which keeps the message readable and lets a text without
    /// placeholders match an ability without numbers.
    /// </summary>
    static string Name(IEnumerable<int> arguments) => string.Join(", ", arguments.Distinct().Order().Select(static index => $"arg{index}").DefaultIfEmpty("no number"));

    List<BigDouble> Find(AbilityModel ability, int lvl) =>
        [.. AbilityArguments.Find(game.Host.World, game.Get<BuffsModel>(), ability, lvl).Select(static number => number.Item.Value)];

    /// <summary>
    /// The level is noted at once, since later raises change it. Without a language the fault
    /// concerns the ability as a whole, and Tell names none.
    /// </summary>
    void Blame(string fault, string? lang = null) => faults.Add((described, described?.Lvl, fault, lang));

    // Each fault once, with the first level and all languages that have it.
    IEnumerable<string> Tell() =>
        from fault in faults
        group fault by (fault.Ability, fault.Fault) into same
        let ability = same.Key.Ability is { Key: var key } ? $"{AuthoredRows.Describe("abilities", key)} at level {same.First().Lvl} " : ""
        let languages = string.Join(", ", same.Select(static fault => fault.Lang).Distinct())
        select $"{ability}{same.Key.Fault}{(languages == "" ? "" : $" in {languages}")}";

    void Hear(LogEntry line)
    {
        // Warnings count too, not only errors.
        if (line.Level != LogLevel.Info)
            Blame($"logs: {line.Message}");
    }
}
