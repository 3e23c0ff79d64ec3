using System.Text.RegularExpressions;
using Engine.Assets;
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Definitions;
using Velmora.Boosts;

namespace Game.Domain.Tests.Skills;

/// What the rules take for granted of the game's own tables.
public sealed partial class SkillTablesTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame().Begin().TeachSkills();

    GameDef Tables => game.Get<GameDef>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_hero_has_a_skill_for_the_button_from_the_start()
    {
        var usable = game.Get<AbilitiesModel>().Values.Where(ability => ability.IsActivatable && ability.IsActive);
        Assert.Empty(Tables.Heroes.Items.Select(hero => hero.key).Except(usable.Select(ability => ability.OwnerKey)));
    }

    // The button uses all abilities of a skill at once, and none of them while one is busy.
    [Fact]
    public void What_reacts_by_itself_has_a_skill_of_its_own() =>
        Assert.All(
            Tables.Abilities.Items.GroupBy(ability => ability.skillKey, ability => ability.isActivatable),
            skill => Assert.Single(skill.Distinct()));

    [Fact]
    public void Every_skill_has_a_name_and_says_what_it_does()
    {
        var texts = ReadTexts();
        Assert.Empty(Tables.Skills.Items.Select(skill => "SKILL_NAME_" + skill.key).Except(texts.Keys));
        Assert.Empty(Tables.Skills.Items.Where(skill => skill.heroKey == null).Select(skill => "SKILL_INFO_" + skill.key).Except(texts.Keys));

        var abilities = game.Get<AbilitiesModel>().Values.Where(ability => ability.IsHeroOwner);
        Assert.All(abilities, ability =>
        {
            // Each argument has one number, or those after it would stand in the wrong places.
            var numbers = FindNumbers(ability);
            Assert.All(ability.Def.descriptionArgs, name => Assert.Single(numbers, number => DescriptionArgs.Mapping[number.StatKey] == name));
            var shown = Argument.Matches(texts["ABILITY_INFO_" + ability.Key]).Select(match => int.Parse(match.Groups[1].Value));
            Assert.Equal(Enumerable.Range(0, ability.Def.descriptionArgs.Count), shown.Order());
        });
    }

    [GeneratedRegex(@"\{arg(\d)_")]
    static partial Regex Argument { get; }

    // The first line under each key.
    static Dictionary<string, string> ReadTexts()
    {
        var lines = File.ReadAllLines(Path.Combine(AssetStore.FindContent(), "Localizations", "Skills.txt"));
        return lines.Zip(lines.Skip(1))
            .Where(pair => pair.First.StartsWith("SKILL_") || pair.First.StartsWith("ABILITY_"))
            .ToDictionary(pair => pair.First, pair => pair.Second);
    }

    // What descriptions show: the first number of each parameter, of the ability, of the buffs that it gives, and of their effects.
    List<BoostItemInfo> FindNumbers(AbilityModel ability)
    {
        var buffsModel = game.Get<BuffsModel>();
        var buffs = new[] { ability.HeroBuff, ability.UnitBuff, ability.ProjectileBuff }.OfType<string>().Select(buffsModel.Get).ToList();
        foreach (var buff in buffs)
            game.Execute(new ConfigurePreviewBuffBySkillCommand(buff.Key, ability.Guid));
        var modifiers = buffsModel.Values.SelectMany(buff => buff.Modifiers).Where(modifier => modifier.Def.abilityKey == ability.Key).ToList();

        IEnumerable<BoostItemInfo> all =
        [
            .. Build(ability.PreviewBoosts),
            .. Build(ability.PreviewBuffBoosts),
            .. buffs.SelectMany(buff => Build(buff.BuffBoostPreview)),
            .. modifiers.SelectMany(modifier => Build(modifier.HeroesBoostPreview)),
            .. modifiers.SelectMany(modifier => Build(modifier.WeaponsBoostPreview)),
            .. modifiers.SelectMany(modifier => Build(modifier.UnitsBoostPreview)),
        ];
        return [.. all.DistinctBy(number => number.StatKey)];

        static IEnumerable<BoostItemInfo> Build<TKey>(BoostCollection<TKey> boosts) where TKey : struct, Enum =>
            BoostItemInfo.Build(static _ => BoostOutputType.Value, static number => number.Item.Value != 0, boosts);
    }
}
