using Engine.Assets;
using Game.Domain.Abilities;
using Game.Domain.Definitions;

namespace Game.Domain.Tests.Skills;

/// <summary>What the rules take for granted of the game's own tables.</summary>
[Trait("Checks", "Content")]
public sealed class SkillTablesTests : IDisposable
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
    public void Every_skill_has_a_name_and_says_what_an_enemy_does_with_it()
    {
        var texts = ReadTexts();
        Assert.Empty(Tables.Skills.Items.Select(skill => "SKILL_NAME_" + skill.key).Except(texts.Keys));
        Assert.Empty(Tables.Skills.Items.Where(skill => skill.heroKey == null).Select(skill => "SKILL_INFO_" + skill.key).Except(texts.Keys));
    }

    // The first line under each key.
    static Dictionary<string, string> ReadTexts()
    {
        var pages = Path.Combine(AssetStore.FindContent(), "Localizations");
        var lines = Directory.EnumerateFiles(pages, "*Skills.txt").SelectMany(File.ReadLines).ToArray();
        return lines.Zip(lines.Skip(1))
            .Where(pair => pair.First.StartsWith("SKILL_"))
            .ToDictionary(pair => pair.First, pair => pair.Second);
    }
}
