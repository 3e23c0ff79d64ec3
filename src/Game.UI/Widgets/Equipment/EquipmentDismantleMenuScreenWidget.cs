using Engine.Ecs;
using Game.Domain.Items;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Equipment;

/// The screen on which the player takes items apart.
public sealed class EquipmentDismantleMenuScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class EquipmentDismantleMenuScreenState : HigherOrderState<EquipmentDismantleMenuScreenWidget>
{
    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;

    protected override Widget Build(BuildContext context) => new ScreenWidget { Content = new EquipmentDismantleMenuWidget(), OnClose = Close };

    void Close()
    {
        Widget.OnClose?.Invoke();
        world.Execute(new MarkItemsToDeleteCommand(items.GuidsMarkedToDelete, Flag: false));
    }
}
