namespace Game.UI.Widgets.Items;

public sealed class ItemPagePopupWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;

    public Action? OnClose { get; init; }
}
