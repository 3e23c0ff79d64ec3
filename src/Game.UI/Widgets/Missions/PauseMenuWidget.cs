using Engine.Widgets;

namespace Game.UI.Widgets.Missions;

public sealed class PauseMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
