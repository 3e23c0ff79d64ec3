namespace Game.UI.Widgets.Items;

public sealed class ItemUpgradePopupMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}
