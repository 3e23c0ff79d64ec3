/*
 * Shows a skill with its level and a nested description, and hands the continue event to the
 * state.
 */
namespace Game.UI.Views.Skills;

public interface ISkillInfoState
{
    string SkillKey { get; }

    int SkillLvl { get; }

    bool IsAbilityUpgrade { get; }

    bool IsBurstUnlock { get; }

    IState SkillDescriptionPanelState { get; }

    void Continue();
}

public sealed class SkillInfoView : AutoView<ISkillInfoState>
{
    [ViewPart] readonly ViewPanel skillDescriptionPanel;

    /// <summary>
    /// Upgrade and burst unlock are separate flags, and nothing here keeps both from being true or
    /// both from being false; the state has to send a pair that the element can show.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("skill_lvl", () => State.SkillLvl, 3),
        this.Variable("is_ability_upgrade", () => State.IsAbilityUpgrade),
        this.Variable("is_burst_unlock", () => State.IsBurstUnlock),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("continue", () => State.Continue())];

    protected override void Render()
    {
        base.Render();
        skillDescriptionPanel.Render(State.SkillDescriptionPanelState, link: true);
    }
}
