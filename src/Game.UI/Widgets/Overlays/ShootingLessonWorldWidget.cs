using Game.Domain.Tutorials;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

/// <summary>The first lesson of all: whom the player steers, and with which button. So it hangs on that hero, not at the edge where the other tips are.</summary>
public sealed class ShootingLessonWorldWidget(HeroStatusBarUiDynamicData data) : DynamicDataWidget<HeroStatusBarUiDynamicData>(data);

sealed class ShootingLessonWorldState : WorldOverlayState<ShootingLessonWorldWidget, HeroStatusBarUiDynamicData>, IShootingLessonWorldState
{
    [Inject] readonly TutorialsModel tutorials;

    public override WidgetViewReference View => UiConstants.Views.World.ShootingLesson;

    // It disappears as soon as the hero begins to rise, otherwise it would hide what the hero aims at.
    public bool Show => tutorials.ShootingTip.IsToldInGameplay && Data.AimTransition.Value == 0 && !Data.IsHiding.Value;
}
