using Engine.Ecs;
using Game.Domain.Items;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

/// Takes items apart by their rarity.
public sealed class ItemsAutoDeletePopupMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class ItemsAutoDeletePopupMenuState : HigherOrderState<ItemsAutoDeletePopupMenuWidget>
{
    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_AUTO_DELETE") { Content = new ItemsAutoDeleteMenuWidget(), OnClose = Close };

    void Close()
    {
        Widget.OnClose?.Invoke();
        world.Execute(new MarkItemsToDeleteCommand(items.GuidsMarkedToDelete, Flag: false));
    }
}
