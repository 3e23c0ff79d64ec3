using Engine.Widgets;
using Velmora.DropSystem;

namespace Game.UI.Widgets.Missions;

public sealed class MissionEndWidget : StatefulWidget
{
    public required IReadOnlyCollection<Drop> Drops { get; init; }

    public bool Completed { get; init; }

    public Action? OnClose { get; init; }
}
