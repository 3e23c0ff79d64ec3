/*
 * Puts the choice for a slot into a popup named after the slot's type. The popup and the list
 * inside it both close through the inherited Close, which calls ClosePage and then clears the
 * marks once.
 */
using Engine.Ecs;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

/// <summary>The items that fit a slot, one of which can be put on.</summary>
public sealed class ComparableItemsListPopupMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}

sealed class ComparableItemsListPopupMenuState : MarkingPopupState<ComparableItemsListPopupMenuWidget>
{
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly World world;

    protected override Action? ClosePage => Widget.OnClose;

    EquippedSlotModel Slot => slots.Get(Widget.SlotKey);

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_ITEM_SLOT_" + Slot.SlotType)
    {
        Content = new ComparableItemsListMenuWidget(Widget.SlotKey) { OnClose = Close },
        OnClose = Close,
    };

    protected override void ClearMarks()
    {
        // The command switches a mark over, so only marked items may be passed, or others would
        // become marked. The guids are copied to an array first, because the command changes the
        // flag that the query filters by.
        string[] marked = [.. items.Values.Where(static item => item.IsMarkedToEquip).Select(static item => item.Guid)];
        if (marked.Length > 0)
            world.Execute(new MarkItemsToEquipCommand(marked));
    }
}
