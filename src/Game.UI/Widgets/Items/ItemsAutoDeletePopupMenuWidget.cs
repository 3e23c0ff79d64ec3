namespace Game.UI.Widgets.Items;

/// Takes items apart by their rarity.
public sealed class ItemsAutoDeletePopupMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
