using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Views.Heroes;

public interface IHeroTierUpMenuState
{
    string HeroKey { get; }

    string Rarity { get; }

    string NextRarity { get; }

    int Tier { get; }

    /// <summary>The tier that the player has seen. It waits while news of a skill lies over the page.</summary>
    int CelebratedTier { get; }

    bool AtMaxTier { get; }

    string SkillRequirement { get; }

    string SkillRequirementKey { get; }

    string TierUpAvailability { get; }

    int SkillReachTier { get; }

    bool CanTierUp { get; }

    IState HeroPanel { get; }

    IState StatsPanel { get; }

    IState CostButtonPanel { get; }
}

public sealed class HeroTierUpMenuView : AutoView<IHeroTierUpMenuState>
{
    [ViewPart] readonly ViewPanel heroPanel;
    [ViewPart] readonly ViewPanel statsPanel;
    [ViewPart] readonly ViewPanel costButtonPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "Hero_Girl_17"),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Epic),
        this.Variable("next_rarity", () => State.NextRarity, HeroRarity.EpicPlus),
        this.Variable("tier", () => State.Tier, 6),
        this.Variable("celebrated_tier", () => State.CelebratedTier, 6),
        this.Variable("at_max_tier", () => State.AtMaxTier),
        this.Variable("skill_requirement", () => State.SkillRequirement, SkillRequirementsType.ReachTierToUpgrade),
        this.Variable("skill_requirement_key", () => State.SkillRequirementKey, "SpareMagazines"),
        this.Variable("skill_reach_tier", () => State.SkillReachTier, 8),
        this.Variable("show_skill_requirements", () => State.SkillRequirement != nameof(SkillRequirementsType.AllSkillsMaxed), true),
        this.Variable("can_tier_up", () => State.CanTierUp, true),
        this.Variable("tier_up_availability", () => State.TierUpAvailability, HeroFuseAvailabilityType.Available),
    ];

    protected override void Render()
    {
        base.Render();
        heroPanel.Render(State.HeroPanel);
        statsPanel.Render(State.StatsPanel);
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
