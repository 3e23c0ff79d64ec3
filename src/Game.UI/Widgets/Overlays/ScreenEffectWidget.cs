using System.Numerics;
using Engine.Reactive;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

public sealed class ScreenEffectWidget(ScreenEffectUiDynamicData data) : DynamicDataWidget<ScreenEffectUiDynamicData>(data);

sealed class ScreenEffectState : ViewState<ScreenEffectWidget>, IScreenEffectState
{
    readonly Computed<WidgetViewReference> view;

    public ScreenEffectState() => view = new(StateLifetime, () => Widget.Data.Prefab.Value);

    public override WidgetViewReference View => view.Value;

    public Vector2 ScreenPosition => Widget.Data.ScreenPosition;

    public void NotifyPlayed() => Widget.Data.IsPlayed = true;
}
