/*
 * Shows one skill with its level, its requirements and whether it is unlocked, and asks the state
 * to open it.
 */
using Game.Domain.Skills;

namespace Game.UI.Views.Skills;

public interface ISkillItemState
{
    string SkillKey { get; }

    string GroupKey { get; }

    int RequireLvl { get; }

    int RequireTier { get; }

    int SkillLvl { get; }

    string Availability { get; }

    bool IsUnlocked { get; }

    void Open();
}

public sealed class SkillItemView : AutoView<ISkillItemState>
{
    /// <summary>
    /// Availability is a string such as SkillUpgradeAvailabilityType.RequireLevel. The required
    /// level and tier go out beside it whatever it says, so the element has to choose which to
    /// show.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("group_key", () => State.GroupKey, "ThrowGrenade"),
        this.Variable("require_lvl", () => State.RequireLvl, 1),
        this.Variable("require_tier", () => State.RequireTier),
        this.Variable("availability", () => State.Availability, SkillUpgradeAvailabilityType.RequireLevel),
        this.Variable("is_unlocked", () => State.IsUnlocked, true),
        this.Variable("skill_level", () => State.SkillLvl, 3),
    ];

    /// <summary>
    /// IsUnlocked is not looked at, so Open has to cope with a locked skill.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("open", () => State.Open())];
}
