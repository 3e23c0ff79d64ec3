using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.ECS.DynamicData;
using Velmora;

namespace Game.UI.Widgets.Overlays;

/// All that is drawn over things of the battle: bars, markers, the crosshair, damage numbers.
public sealed class MainMenuDynamicWorldWidget : StatefulWidget;

sealed class MainMenuDynamicWorldState : HigherOrderState<MainMenuDynamicWorldWidget>
{
    [Inject] readonly UiDynamicContext dynamicContext = null!;

    // From back to front.
    protected override Widget Build(BuildContext context) => new StackWidget(
        dynamicContext.Get(static (HeroStatusBarUiDynamicData data) => new HeroStatusBarWorldWidget(data)),
        dynamicContext.Get(static (UnitHealthBarUiDynamicData data) => new UnitHealthBarWorldWidget(data)),
        dynamicContext.Get(static (BarricadeHealthBarUiDynamicData data) => new BarricadeHealthBarWorldWidget(data)),
        dynamicContext.Get(static (UnitCriticalPointDynamicData data) => new TargetMarkerWorldWidget(data, UiConstants.Views.World.CriticalPoint)),
        dynamicContext.Get(static (AimTargetUiDynamicData data) => new AimTargetWorldWidget(data)),
        dynamicContext.Get(static (ValueEffectDynamicData data) => new ValueEffectWorldWidget(data)),
        dynamicContext.Get(static (ShootTargetUiDynamicData data) => new TargetMarkerWorldWidget(data, UiConstants.Views.World.ShootTarget)),
        dynamicContext.Get(static (ScreenEffectUiDynamicData data) => new ScreenEffectWidget(data)),
        dynamicContext.Get(static (WorldPointerUiDynamicData data) => new PointerWorldWidget(data)));
}
