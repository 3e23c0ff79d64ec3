using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Views.Heroes;

public interface IHeroLevelUpMenuState
{
    string HeroKey { get; }

    string Rarity { get; }

    string SkillRequirement { get; }

    string SkillRequirementKey { get; }

    int SkillReachLevel { get; }

    int Level { get; }

    int NextLevel { get; }

    int Tier { get; }

    IState StatsPanel { get; }

    IState HeroPanel { get; }

    IState CostButtonPanel { get; }

    string LevelUpAvailability { get; }

    bool CanLevelUp { get; }

    bool AtMaxLevel { get; }

    /// <summary>How far a hero may be ahead of the lowest one in the squad.</summary>
    int LevelRange { get; }
}

public sealed class HeroLevelUpMenuView : AutoView<IHeroLevelUpMenuState>
{
    [ViewPart] readonly ViewPanel statsPanel;
    [ViewPart] readonly ViewPanel heroPanel;
    [ViewPart] readonly ViewPanel costButtonPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "Hero_Girl_17"),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Epic),
        this.Variable("level", () => State.Level, 42),
        this.Variable("tier", () => State.Tier, 6),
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

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsPanel);
        heroPanel.Render(State.HeroPanel);
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
