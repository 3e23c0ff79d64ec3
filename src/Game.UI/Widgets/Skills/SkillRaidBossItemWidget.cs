using Engine.Ecs;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>The card of a skill that a boss will use. A tap explains it.</summary>
public sealed class SkillRaidBossItemWidget(string skillKey) : StatefulWidget
{
    public string SkillKey => skillKey;
}

sealed class SkillRaidBossItemState : ViewState<SkillRaidBossItemWidget>, ISkillRaidBossItemState
{
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Skills.SkillRaidBossItem;

    public string SkillKey => Widget.SkillKey;

    public void OpenDescription() => world.InitiateFlow(new OpenRaidBossSkillInfoFlow(SkillKey));
}
