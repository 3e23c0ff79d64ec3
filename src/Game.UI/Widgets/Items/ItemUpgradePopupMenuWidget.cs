/*
 * Opens the upgrade menu for whichever item is worn in a slot, and ends the stat previews when the
 * popup closes or is disposed of.
 */
using Game.Domain.Items;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

/// <summary>Raises the slot in which an item is worn.</summary>
public sealed class ItemUpgradePopupMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}

sealed class ItemUpgradePopupMenuState : MarkingPopupState<ItemUpgradePopupMenuWidget>
{
    [Inject] readonly ReceivedItemsModel items;

    protected override Action? ClosePage => Widget.OnClose;

    /// <summary>
    /// The slot key is passed as an argument so that the lambda can be static and capture nothing.
    /// If no item is worn in the slot, Content is null.
    /// </summary>
    protected override Widget Build(BuildContext context) => new PopupWidget("ITEMS_UPGRADE")
    {
        Content = items.TryFind(Widget.SlotKey, static (slot, item) => item.EquippedSlotKey == slot, out var item) ? new ItemUpgradeMenuWidget(item.Guid) : null,
        FitsContent = true,
        OnClose = Close,
    };

    protected override void ClearMarks() => items.EndPreviews();
}
