using Engine.Widgets;

namespace Game.UI.Widgets.Missions;

public sealed class MissionFailedScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
