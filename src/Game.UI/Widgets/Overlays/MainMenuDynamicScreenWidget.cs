using Engine.Widgets;
using Game.ECS.DynamicData;
using Velmora;

namespace Game.UI.Widgets.Overlays;

/// The banners of the skills that heroes use.
public sealed class MainMenuDynamicScreenWidget : StatefulWidget;

sealed class MainMenuDynamicScreenState : HigherOrderState<MainMenuDynamicScreenWidget>
{
    [Inject] readonly UiDynamicContext dynamicContext = null!;

    protected override Widget Build(BuildContext context) => dynamicContext.Get(static (HeroCastSkillUiDynamicData data) => new SkillCastWidget(data));
}
