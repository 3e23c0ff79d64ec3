/*
 * Shows the page of one burst: its level, its unlocking and what its skill still requires. Two of
 * the variables are worked out here from the requirement's name, the others are passed on as the
 * state gives them. Stats, cost button and skill description are nested states, which Render
 * passes to their panels.
 */
using Game.Domain.Skills;

namespace Game.UI.Views.Bursts;

public interface IBurstMenuState
{
    int Lvl { get; }

    int BurstUnlockTier { get; }

    bool IsUnlocked { get; }

    bool AtMaxLvl { get; }

    /// <summary>Some bursts may bring strength alone.</summary>
    bool HasSkill { get; }

    string SkillKey { get; }

    IState StatsState { get; }

    IState CostButtonPanel { get; }

    IState SkillDescriptionPanel { get; }

    /// <summary>
    /// Has to be the exact name of a SkillRequirementsType member, as it is compared with nameof
    /// and case counts. ReachBurstToUpgrade gives show_skill_requirement true and skill_unlocked
    /// true, AllSkillsMaxed gives false and true, and any other text, or null, gives true and
    /// false. Renaming a member changes the expected text with it.
    /// </summary>
    string SkillRequirement { get; }

    string SkillRequirementKey { get; }

    int SkillReachBurstLvl { get; }
}

public sealed class BurstMenuView : AutoView<IBurstMenuState>
{
    [ViewPart] readonly ViewPanel statsPanel;
    [ViewPart] readonly ViewPanel costButtonPanel;
    [ViewPart] readonly ViewPanel skillDescriptionPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("skill_key", () => State.SkillKey, "Rhythm"),
        this.Variable("lvl", () => State.Lvl, 12),
        this.Variable("unlocked", () => State.IsUnlocked, true),
        this.Variable("at_max_lvl", () => State.AtMaxLvl),
        this.Variable("has_skill", () => State.HasSkill, true),
        this.Variable("skill_requirement", () => State.SkillRequirement, SkillRequirementsType.ReachBurstToUpgrade),
        this.Variable("skill_reach_burst_lvl", () => State.SkillReachBurstLvl, 15),
        this.Variable("skill_requirement_key", () => State.SkillRequirementKey, "Rhythm"),
        this.Variable("show_skill_requirement", () => State.SkillRequirement != nameof(SkillRequirementsType.AllSkillsMaxed), true),
        this.Variable("skill_unlocked", () => State.SkillRequirement is nameof(SkillRequirementsType.ReachBurstToUpgrade) or nameof(SkillRequirementsType.AllSkillsMaxed), true),
        this.Variable("burst_unlock_tier", () => State.BurstUnlockTier, 7),
    ];

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsState);
        costButtonPanel.Render(State.CostButtonPanel);
        skillDescriptionPanel.Render(State.SkillDescriptionPanel);
    }
}
