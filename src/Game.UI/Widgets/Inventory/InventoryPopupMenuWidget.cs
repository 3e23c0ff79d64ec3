namespace Game.UI.Widgets.Inventory;

/// Everything that the player owns.
public sealed class InventoryPopupMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
