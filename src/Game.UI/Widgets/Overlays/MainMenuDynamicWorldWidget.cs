using Engine.Widgets.Layout;
using Game.ECS.DynamicData;

namespace Game.UI.Widgets.Overlays;

/// <summary>All that is drawn over things of the battle: bars, markers, the crosshair, damage numbers.</summary>
public sealed class MainMenuDynamicWorldWidget : StatefulWidget;

sealed class MainMenuDynamicWorldState : HigherOrderState<MainMenuDynamicWorldWidget>
{
    // So many are seen at once in a busy fight. They are made before it begins.
    static readonly (WidgetViewReference View, int Count)[] UsualViews =
    [
        (UiConstants.Views.World.UnitHealthBar, 16), (UiConstants.Views.World.MiniBossHealthBar, 2), (UiConstants.Views.World.ShootTarget, 16),
        (UiConstants.Views.World.DamageEffectWorldView, 20), (UiConstants.Views.World.DamageEffectWorldViewCritical, 12),
        (UiConstants.Views.World.DamageEffectWorldViewSpecial, 8), (UiConstants.Views.World.DamageEffectHeadshotWorldView, 1),
        (UiConstants.Views.World.TextEffectWorldView, 8), (UiConstants.Views.World.UnitAttentionStatusBar, 4),
        (UiConstants.Views.Units.UnitIntro, 1),
    ];

    [Inject] readonly UiDynamicContext dynamicContext;

    protected override void InitState()
    {
        foreach (var (view, count) in UsualViews)
            Context.App.Views.Prepare(view, count, static made => ((AutoView)made).ShowPreview());
    }

    // From back to front. Beside the lens of a scope the crosshair is dark, and hides whatever is said of those who are there.
    protected override Widget Build(BuildContext context) => new StackWidget(
        dynamicContext.Get(static (HeroStatusBarUiDynamicData data) => new HeroStatusBarWorldWidget(data)),
        dynamicContext.Get(static (UnitHealthBarUiDynamicData data) => new UnitHealthBarWorldWidget(data)),
        dynamicContext.Get(static (BarricadeHealthBarUiDynamicData data) => new BarricadeHealthBarWorldWidget(data)),
        dynamicContext.Get(static (UnitCriticalPointDynamicData data) => new TargetMarkerWorldWidget(data, UiConstants.Views.World.CriticalPoint)),
        dynamicContext.Get(static (HeroStatusBarUiDynamicData data) => new ShootingLessonWorldWidget(data)),
        dynamicContext.Get(static (UnitAttentionStatusBarUiDynamicData data) => new UnitAttentionStatusBarWidget(data)),
        dynamicContext.Get(static (UnitAlarmSignDynamicData data) => new TargetMarkerWorldWidget(data, UiConstants.Views.World.UnitAlarmSign)),
        dynamicContext.Get(static (AimTargetUiDynamicData data) => new AimTargetWorldWidget(data)),
        dynamicContext.Get(static (ValueEffectDynamicData data) => new ValueEffectWorldWidget(data)),
        dynamicContext.Get(static (ShootTargetUiDynamicData data) => new TargetMarkerWorldWidget(data, UiConstants.Views.World.ShootTarget)),
        dynamicContext.Get(static (ScreenEffectUiDynamicData data) => new ScreenEffectWidget(data)),
        dynamicContext.Get(static (WorldPointerUiDynamicData data) => new PointerWorldWidget(data)));
}
