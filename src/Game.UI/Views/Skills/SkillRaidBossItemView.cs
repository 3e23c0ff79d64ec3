/*
 * Shows a raid boss skill by its key alone and asks the state to open the description on the
 * element's event.
 */
namespace Game.UI.Views.Skills;

public interface ISkillRaidBossItemState
{
    string SkillKey { get; }

    void OpenDescription();
}

public sealed class SkillRaidBossItemView : AutoView<ISkillRaidBossItemState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("skill_key", () => State.SkillKey, CoreConstants.Skills.HELI_COMMON_1)];

    protected override AutoViewEventBinding[] Events => [this.Event("open_description", () => State.OpenDescription())];
}
