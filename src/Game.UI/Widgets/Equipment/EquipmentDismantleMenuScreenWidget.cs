/*
 * Shows the dismantle menu on a screen of its own and hands the base state two things: the
 * callback that closes the page and the command that takes the delete marks off.
 */
using Engine.Ecs;
using Game.Domain.Items;
using Game.UI.Widgets.Items;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Equipment;

/// <summary>The screen on which the player takes items apart.</summary>
public sealed class EquipmentDismantleMenuScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class EquipmentDismantleMenuScreenState : MarkingPopupState<EquipmentDismantleMenuScreenWidget>
{
    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;

    protected override Action? ClosePage => Widget.OnClose;

    protected override Widget Build(BuildContext context) => new ScreenWidget { Content = new EquipmentDismantleMenuWidget(), OnClose = Close };

    /// <summary>
    /// One command carries the whole list of marked guids, and Flag false unmarks them.
    /// </summary>
    protected override void ClearMarks() => world.Execute(new MarkItemsToDeleteCommand(items.GuidsMarkedToDelete, Flag: false));
}
