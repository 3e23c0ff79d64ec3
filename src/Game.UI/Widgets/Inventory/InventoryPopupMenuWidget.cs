/*
 * Wraps the inventory grid in a popup under a fixed key and hands it the caller's OnClose as it
 * is, null included.
 */
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Inventory;

/// <summary>Everything that the player owns.</summary>
public sealed class InventoryPopupMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class InventoryPopupMenuState : HigherOrderState<InventoryPopupMenuWidget>
{
    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_KEY_INVENTORY")
    {
        Content = new InventoryMenuWidget(),
        OnClose = Widget.OnClose,
    };
}
