namespace Game.UI.Widgets.Items;

public sealed class ItemReRollPopupMenuWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;

    public Action? OnClose { get; init; }
}
