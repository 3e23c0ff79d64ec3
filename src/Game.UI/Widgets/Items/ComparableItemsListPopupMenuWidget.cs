namespace Game.UI.Widgets.Items;

/// The items that fit a free slot.
public sealed class ComparableItemsListPopupMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}
