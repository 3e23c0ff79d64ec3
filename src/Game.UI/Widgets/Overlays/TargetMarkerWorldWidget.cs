using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

public sealed class TargetMarkerWorldWidget(TargetMarkerDynamicData data, WidgetViewReference view) : DynamicDataWidget<TargetMarkerDynamicData>(data)
{
    public WidgetViewReference ViewReference => view;
}

sealed class TargetMarkerWorldState : WorldOverlayState<TargetMarkerWorldWidget, TargetMarkerDynamicData>, IShootTargetWorldState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public float Scale => ScaleAt(Data.Distance.Value);
}
