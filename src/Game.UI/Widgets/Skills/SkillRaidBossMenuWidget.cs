/*
 * Carries the key of a boss skill to the view that explains it: the widget holds the key, and the
 * state reads it from there.
 */
using Game.UI.Views.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>Explains a skill of a boss.</summary>
public sealed class SkillRaidBossMenuWidget(string skillKey) : StatefulWidget
{
    public string SkillKey => skillKey;
}

sealed class SkillRaidBossMenuState : ViewState<SkillRaidBossMenuWidget>, ISkillRaidBossMenuState
{
    public override WidgetViewReference View => UiConstants.Views.Skills.SkillRaidBossMenu;

    public string SkillKey => Widget.SkillKey;
}
