namespace Game.UI.Widgets.HubMenu;

/// Tells the player that a tab is open now.
public sealed class HubMenuTabUnlockWidget(string tabKey) : StatefulWidget
{
    public string TabKey => tabKey;

    public Action? OnClose { get; init; }
}
