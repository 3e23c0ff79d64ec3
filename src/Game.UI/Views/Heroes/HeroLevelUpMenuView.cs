/*
 * Adds the level side to the shared hero growth menu: current and next level, whether the step can
 * be taken, and the skill that asks for a level. The base view still draws the three nested panels
 * and supplies the hero, rarity, tier and obstacle variables.
 */
using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Views.Heroes;

public interface IHeroLevelUpMenuState : IHeroGrowthMenuState
{
    int SkillReachLevel { get; }

    int Level { get; }

    int NextLevel { get; }

    string LevelUpAvailability { get; }

    bool CanLevelUp { get; }

    bool AtMaxLevel { get; }

    /// <summary>How far a hero may be ahead of the lowest one in the squad.</summary>
    int LevelRange { get; }
}

public sealed class HeroLevelUpMenuView : HeroGrowthMenuView<IHeroLevelUpMenuState>
{
    /// <summary>
    /// The base variables must stay spread in here, or the shared ones are lost. The requirement is
    /// compared as text with the enum member's name: AllSkillsMaxed gives false for
    /// show_skill_requirement, and other text, such as ReachLvlToUpgrade, gives true.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        .. base.Variables,
        this.Variable("level", () => State.Level, 42),
        this.Variable("next_level", () => State.NextLevel, 43),
        this.Variable("level_up_availability", () => State.LevelUpAvailability, HeroLevelUpAvailabilityType.Available),
        this.Variable("can_level_up", () => State.CanLevelUp, true),
        this.Variable("at_max_level", () => State.AtMaxLevel),
        this.Variable("level_range", () => State.LevelRange, 20),
        this.Variable("skill_requirement", () => State.SkillRequirement, SkillRequirementsType.ReachLvlToUpgrade),
        this.Variable("skill_reach_lvl", () => State.SkillReachLevel, 45),
        this.Variable("skill_requirement_key", () => State.SkillRequirementKey, "RepairDrone"),
        this.Variable("show_skill_requirement", () => State.SkillRequirement != nameof(SkillRequirementsType.AllSkillsMaxed), true),
    ];
}
