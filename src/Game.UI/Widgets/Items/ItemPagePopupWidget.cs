/*
 * Shows an item's page in a popup whose key is built from the item's Key. Both get the same
 * OnClose, so taking the item off on the page closes the popup too.
 */
using Game.Domain.Items;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

public sealed class ItemPagePopupWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;

    public Action? OnClose { get; init; }
}

sealed class ItemPagePopupState : HigherOrderState<ItemPagePopupWidget>
{
    [Inject] readonly ReceivedItemsModel items;

    protected override Widget Build(BuildContext context) => new PopupWidget("ITEM_NAME_" + items.GetByGuid(Widget.ItemGuid).Key)
    {
        Content = new ItemPageWidget(Widget.ItemGuid) { OnClose = Widget.OnClose },
        FitsContent = true,
        OnClose = Widget.OnClose,
    };
}
