/*
 * Shows a raid boss skill by its key and has no events or nested views.
 */
namespace Game.UI.Views.Skills;

public interface ISkillRaidBossMenuState
{
    string SkillKey { get; }
}

public sealed class SkillRaidBossMenuView : AutoView<ISkillRaidBossMenuState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("skill_key", () => State.SkillKey, CoreConstants.Skills.HELI_COMMON_1)];
}
