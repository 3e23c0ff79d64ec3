/*
 * Holds the shipped skill, ability and hero rows to rules that the game relies on. The live
 * abilities of a begun game with its skills taught show what a hero can use, while Tables gives
 * the rows as written. Each test hands its rows to AuthoredRows together with the check or the
 * text keys they need.
 */
using Game.Domain.Abilities;
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;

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
        // The query is lazy, so it runs again for each hero below.
        var usable = game.Get<AbilitiesModel>().Values.Where(ability => ability.IsActivatable && ability.IsActive);
        AuthoredRows.CheckAll("heroes", Tables.Heroes.Items, hero => Assert.True(usable.Any(ability => ability.OwnerKey == hero.key), "has no skill for the button at level 1 (see skills and their abilities)"));
    }

    // The button uses all abilities of a skill at once, and none of them while one is busy.
    [Fact]
    public void What_reacts_by_itself_has_a_skill_of_its_own() =>
        AuthoredRows.CheckAll("abilities", Tables.Abilities.Items, ability =>
            Assert.True(Tables.Abilities.Items.TrueForAll(other => other.skillKey != ability.skillKey || other.isActivatable == ability.isActivatable), "shares its skill with one that is_activatable, or is it alone"));

    /// <summary>
    /// A skill without heroKey needs a SKILL_INFO_ text besides its SKILL_NAME_; a hero's skill
    /// needs only the name.
    /// </summary>
    [Fact]
    public void Every_skill_has_a_name_and_says_what_an_enemy_does_with_it() =>
        AuthoredRows.CheckTexts("skills", Tables.Skills.Items, static skill => skill.heroKey == null ? ["SKILL_NAME_" + skill.key, "SKILL_INFO_" + skill.key] : ["SKILL_NAME_" + skill.key]);
}
