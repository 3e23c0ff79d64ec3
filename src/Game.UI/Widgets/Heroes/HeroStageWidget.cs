using Engine.Cameras;
using Game.ECS.Systems.Heroes;
using Game.UI.Views.Heroes;

namespace Game.UI.Widgets.Heroes;

/// <summary>What the camera of a stage sees, as the ground of a screen.</summary>
public sealed class HeroStageWidget(HeroPreviewSystem.PreviewRootType stage) : StatefulWidget
{
    public HeroPreviewSystem.PreviewRootType Stage => stage;
}

sealed class HeroStageState : ViewState<HeroStageWidget>, IHeroStageState
{
    [Inject] readonly HeroPreviewSystem previews;

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroStage;

    public Camera? HeroCamera => previews.GetPreviewRoot(Widget.Stage)?.camera;
}
