/*
 * Adds the tier side to the shared hero growth menu: the next rarity, the tier already celebrated,
 * whether a step can be taken, and the skill that asks for a tier. Drawing of the nested panels is
 * left to the base view.
 */
using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Views.Heroes;

public interface IHeroTierUpMenuState : IHeroGrowthMenuState
{
    string NextRarity { get; }

    /// <summary>The tier that the player has seen. It waits while news of a skill lies over the page.</summary>
    int CelebratedTier { get; }

    bool AtMaxTier { get; }

    string TierUpAvailability { get; }

    int SkillReachTier { get; }

    bool CanTierUp { get; }
}

public sealed class HeroTierUpMenuView : HeroGrowthMenuView<IHeroTierUpMenuState>
{
    /// <summary>
    /// The base already binds tier, so celebrated_tier is a second value that may lag behind it.
    /// The variable show_skill_requirements ends in an s, unlike its twin in the level-up menu, so
    /// the two names can't be swapped.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        .. base.Variables,
        this.Variable("next_rarity", () => State.NextRarity, HeroRarity.EpicPlus),
        this.Variable("celebrated_tier", () => State.CelebratedTier, 6),
        this.Variable("at_max_tier", () => State.AtMaxTier),
        this.Variable("skill_requirement", () => State.SkillRequirement, SkillRequirementsType.ReachTierToUpgrade),
        this.Variable("skill_requirement_key", () => State.SkillRequirementKey, "SpareMagazines"),
        this.Variable("skill_reach_tier", () => State.SkillReachTier, 8),
        this.Variable("show_skill_requirements", () => State.SkillRequirement != nameof(SkillRequirementsType.AllSkillsMaxed), true),
        this.Variable("can_tier_up", () => State.CanTierUp, true),
        this.Variable("tier_up_availability", () => State.TierUpAvailability, HeroFuseAvailabilityType.Available),
    ];
}
