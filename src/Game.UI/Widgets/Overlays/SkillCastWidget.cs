using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

public sealed class SkillCastWidget(HeroCastSkillUiDynamicData data) : DynamicDataWidget<HeroCastSkillUiDynamicData>(data);

sealed class SkillCastState : ViewState<SkillCastWidget>, ISkillCastState
{
    public override WidgetViewReference View => UiConstants.Views.MainMenu.SkillCast;

    public string HeroKey => Widget.Data.HeroKey;

    public string SkillKey => Widget.Data.SkillKey;

    public int Row => Widget.Data.Row;

    public void Finish() => Widget.Data.IsPlayed = true;
}
