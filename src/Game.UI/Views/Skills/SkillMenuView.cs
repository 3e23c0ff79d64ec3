/*
 * Shows the current skill with its level, the terms of its next upgrade and a nested description,
 * along with the keys of two further skills that the state can be asked to open.
 */
using Game.Domain.Skills;

namespace Game.UI.Views.Skills;

public interface ISkillMenuState
{
    string SkillKeyCurrent { get; }

    string SlotKey1 { get; }

    string SlotKey2 { get; }

    int Lvl { get; }

    int MaxLvl { get; }

    int NextUpgradeLvl { get; }

    int NextUpgradeTier { get; }

    string Availability { get; }

    bool IsLocked { get; }

    bool ShowAnotherSkills { get; }

    IState DescriptionState { get; }

    void OpenLeftSkill();

    void OpenRightSkill();
}

public sealed class SkillMenuView : AutoView<ISkillMenuState>
{
    [ViewPart] readonly ViewPanel descriptionPanel;

    /// <summary>
    /// Lvl is not compared with MaxLvl, so the next upgrade's level and tier go out at 7 of 7 just
    /// as at 3 of 7, and the state has to supply them in both cases.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("skill_key_current", () => State.SkillKeyCurrent, "ThrowGrenade"),
        this.Variable("lvl", () => State.Lvl, 3),
        this.Variable("max_lvl", () => State.MaxLvl, 7),
        this.Variable("next_upgrade_lvl", () => State.NextUpgradeLvl, 25),
        this.Variable("next_upgrade_tier", () => State.NextUpgradeTier, 5),
        this.Variable("availability", () => State.Availability, SkillUpgradeAvailabilityType.RequireLevel),
        this.Variable("is_locked", () => State.IsLocked),
        this.Variable("slot_key_1", () => State.SlotKey1, "RepairDrone"),
        this.Variable("slot_key_2", () => State.SlotKey2, "SpareMagazines"),
        this.Variable("show_another_skills", () => State.ShowAnotherSkills),
    ];

    /// <summary>
    /// Neither call carries a slot key, so the state has to know which skill lies on which side.
    /// ShowAnotherSkills is not checked here.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_left", () => State.OpenLeftSkill()),
        this.Event("open_right", () => State.OpenRightSkill()),
    ];

    protected override void Render()
    {
        base.Render();
        descriptionPanel.Render(State.DescriptionState);
    }
}
