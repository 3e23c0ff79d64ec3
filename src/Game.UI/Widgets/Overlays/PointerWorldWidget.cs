using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

public sealed class PointerWorldWidget(WorldPointerUiDynamicData data) : DynamicDataWidget<WorldPointerUiDynamicData>(data);

sealed class PointerWorldState : WorldOverlayState<PointerWorldWidget, WorldPointerUiDynamicData>, IPointerWorldState
{
    public override WidgetViewReference View => UiConstants.Views.World.WorldPointer;

    public float Rotation => Data.Rotation.Value;

    public bool IsVisible => Data.IsVisible.Value;
}
