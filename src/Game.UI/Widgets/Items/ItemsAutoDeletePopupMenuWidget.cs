/*
 * Shows the rarity switches in a popup and takes the deletion marks back when it closes or is
 * disposed of.
 */
using Engine.Ecs;
using Game.Domain.Items;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

/// <summary>Takes items apart by their rarity.</summary>
public sealed class ItemsAutoDeletePopupMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class ItemsAutoDeletePopupMenuState : MarkingPopupState<ItemsAutoDeletePopupMenuWidget>
{
    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;

    protected override Action? ClosePage => Widget.OnClose;

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_AUTO_DELETE") { Content = new ItemsAutoDeleteMenuWidget(), OnClose = Close };

    /// <summary>
    /// Flag: false takes marks off rather than switching them over. The command is sent even if
    /// nothing is marked.
    /// </summary>
    protected override void ClearMarks() => world.Execute(new MarkItemsToDeleteCommand(items.GuidsMarkedToDelete, Flag: false));
}
