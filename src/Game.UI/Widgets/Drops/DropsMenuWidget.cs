using Engine.Widgets;

namespace Game.UI.Widgets.Drops;

/// The screen that hands out a saved drop.
public sealed class DropsMenuWidget(string dropGuid) : StatefulWidget
{
    public string DropGuid => dropGuid;

    public Action? OnClose { get; init; }
}
