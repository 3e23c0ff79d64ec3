using Game.ECS.DynamicData;

namespace Game.UI.Widgets.Overlays;

/// <summary>The banners of the skills that heroes use.</summary>
public sealed class MainMenuDynamicScreenWidget : StatefulWidget;

sealed class MainMenuDynamicScreenState : HigherOrderState<MainMenuDynamicScreenWidget>
{
    [Inject] readonly UiDynamicContext dynamicContext;

    protected override void InitState() => Context.App.Views.Prepare(UiConstants.Views.MainMenu.SkillCast, 3, static made => ((AutoView)made).ShowPreview());

    protected override Widget Build(BuildContext context) => dynamicContext.Get(static (HeroCastSkillUiDynamicData data) => new SkillCastWidget(data));
}
