using Engine.Widgets.Routes;
using Game.UI.Views.Missions;
using Velmora.Sounds;

namespace Game.UI.Widgets.Missions;

/// Tells that the squad has fallen, while the street can still be seen.
public sealed class MissionFailedScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class MissionFailedScreenState : ViewState<MissionFailedScreenWidget>, IMissionFailedScreen, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.Gameplay.MissionFailedScreen;

    public void Close() => Widget.OnClose?.Invoke();

    protected override void InitState() => InterfaceSounds.Play("defeat");
}
