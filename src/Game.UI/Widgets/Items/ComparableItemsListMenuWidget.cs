/*
 * Lets the player choose one of the unworn items that fit a slot and put it on. The choice is kept
 * as the IsMarkedToEquip flag in the items model: clicks change it through
 * MarkItemsToEquipCommand, and Chosen reads it back. The chosen item has a panel of its own and is
 * left out of the list. Equip acts on it and then closes through OnClose.
 */
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>The choice among the items that fit a slot.</summary>
public sealed class ComparableItemsListMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}

sealed class ComparableItemsListMenuState : ViewState<ComparableItemsListMenuWidget>, IComparableItemsListMenuState
{
    const float ChosenSize = 250;
    const double DoubleClickSeconds = 0.4;

    [Inject] readonly GameHost host;
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly World world;

    (int Place, double Time) lastClick;

    public ComparableItemsListMenuState()
    {
        // With nothing chosen the builder returns null. A click on the large cell marks the chosen
        // item again, which gives it up.
        SelectedItemPanel = CreateChild(() => Chosen is { } item ? BuildCell(item, () => MarkToEquip(item), WidgetSize.Fixed(ChosenSize, ChosenSize)) : null);
        ComparableItemsListPanel = CreateChild(BuildList);
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ComparableItemsListMenu;

    public bool IsItemSelected => Chosen != null;

    public bool HasItems => Slot.AnyItemExistInSlot;

    public IState SelectedItemPanel { get; }

    public IState ComparableItemsListPanel { get; }

    EquippedSlotModel Slot => slots.Get(Widget.SlotKey);

    IEnumerable<ReceivedItemModel> Fitting => items.NotEquippedItems.Where(Slot.Fits);

    /// <summary>
    /// Only items that fit this slot are searched, so a mark on another item is not taken for the
    /// choice.
    /// </summary>
    ReceivedItemModel? Chosen => Fitting.FirstOrDefault(static item => item.IsMarkedToEquip);

    public void Equip()
    {
        if (Chosen == null)
            return;
        // The command goes before OnClose, because the popup clears the marks on closing and
        // Chosen would then be null.
        world.Execute(new EquipItemCommand(Chosen.Guid, Widget.SlotKey));
        Widget.OnClose?.Invoke();
    }

    /// <summary>
    /// The place is counted from 0 after the filter and the sort, so it is the position that the
    /// player sees.
    /// </summary>
    Widget BuildList() => ItemGrid.Build(Fitting
        .Where(static item => !item.IsMarkedToEquip)
        .OrderByDescending(static item => item.ItemRarity)
        .Select((item, place) => BuildCell(item, () => Click(item, place)))
        .Concat(ComparableToEquipItemWidget.BuildBottomRow(ItemGrid.CellsInALine)));

    static ComparableToEquipItemWidget BuildCell(ReceivedItemModel item, Action click, WidgetSize? size = null) =>
        new(item.Guid, size) { OnClick = click, Key = Key.Of(item) };

    // The chosen item leaves the list, and the second half of a double click hits the one that has moved up to its place.
    void Click(ReceivedItemModel item, int place)
    {
        var now = host.Clock.UnscaledTime;
        // A click at place 2 at 10.0 s chooses an item, and the next one moves up to place 2. A
        // click there at 10.3 s is dropped, since 0.3 is below 0.4; one at 10.5 s counts. A
        // dropped click does not renew lastClick.
        if (IsItemSelected && place == lastClick.Place && now - lastClick.Time < DoubleClickSeconds)
            return;
        lastClick = (place, now);
        MarkToEquip(item);
    }

    // One choice ends the other; the second click on an item gives it up.
    void MarkToEquip(ReceivedItemModel item)
    {
        // The former mark goes first, so that two items are not marked at once. If the item is
        // itself the former choice, only the second command is sent and takes its mark off.
        if (Chosen is { } former && former != item)
            world.Execute(new MarkItemsToEquipCommand([former.Guid]));
        world.Execute(new MarkItemsToEquipCommand([item.Guid]));
    }
}
