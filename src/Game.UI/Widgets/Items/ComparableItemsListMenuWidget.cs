using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Stats;
using Game.UI.Views.Items;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Items;

/// <summary>The choice among the items that fit a slot, and what the chosen one would change.</summary>
public sealed class ComparableItemsListMenuWidget(string slotKey) : StatefulWidget
{
    public string SlotKey => slotKey;

    public Action? OnClose { get; init; }
}

sealed class ComparableItemsListMenuState : ViewState<ComparableItemsListMenuWidget>, IComparableItemsListMenuState
{
    const float ChosenSize = 250;

    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly World world;

    public ComparableItemsListMenuState()
    {
        SelectedItemPanel = CreateChild(() => Chosen == null ? null : BuildCell(Chosen, WidgetSize.Fixed(ChosenSize, ChosenSize)));
        DifferencePanel = CreateChild(() => Chosen == null ? null : BuildDifference(Chosen));
        ComparableItemsListPanel = CreateChild(BuildList);
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ComparableItemsListMenu;

    public bool IsItemSelected => Chosen != null;

    public bool HasItems => Slot.AnyItemExistInSlot;

    public IState SelectedItemPanel { get; }

    public IState DifferencePanel { get; }

    public IState ComparableItemsListPanel { get; }

    EquippedSlotModel Slot => slots.Get(Widget.SlotKey);

    IEnumerable<ReceivedItemModel> Fitting => items.NotEquippedItems.Where(Slot.Fits);

    ReceivedItemModel? Chosen => Fitting.FirstOrDefault(static item => item.IsMarkedToEquip);

    public void Equip()
    {
        if (Chosen == null)
            return;
        world.Execute(new EquipItemCommand(Chosen.Guid, Widget.SlotKey));
        Widget.OnClose?.Invoke();
    }

    Widget BuildList() => ItemGrid.Build(Fitting
        .Where(static item => !item.IsMarkedToEquip)
        .OrderByDescending(static item => item.ItemRarity)
        .Select(item => BuildCell(item))
        .Concat(ComparableToEquipItemWidget.BuildBottomRow(ItemGrid.CellsInALine)));

    ComparableToEquipItemWidget BuildCell(ReceivedItemModel item, WidgetSize? size = null) =>
        new(item.Guid, size) { OnClick = () => MarkToEquip(item), Key = Key.Of(item) };

    // One choice ends the other; the second tap on an item gives it up.
    void MarkToEquip(ReceivedItemModel item)
    {
        if (Chosen is { } former && former != item)
            world.Execute(new MarkItemsToEquipCommand([former.Guid]));
        world.Execute(new MarkItemsToEquipCommand([item.Guid]));
    }

    Widget BuildDifference(ReceivedItemModel chosen)
    {
        var now = ReadLines(Slot.EquippedItem).Select(static line => line with { PreviewValue = 0 });
        var then = ReadLines(chosen).Select(static line => line with { CurrentValue = 0 });
        return new ColumnWidget(then.Concat(now)
            .GroupBy(static line => (line.Parameter, line.Type), static (_, lines) => lines.Aggregate(Add))
            .Select(static line => new StatsItemWidget(line, boosted: true) { ViewReference = UiConstants.Views.Stats.ItemStatsDifference }))
        { Gap = 8 };
    }

    static IEnumerable<StatItemBoost> ReadLines(ReceivedItemModel? item) => item?.Stats.SelectMany(static stat => stat.UpgradeAttributes) ?? [];

    static StatItemBoost Add(StatItemBoost left, StatItemBoost right) =>
        left with { CurrentValue = left.CurrentValue + right.CurrentValue, PreviewValue = left.PreviewValue + right.PreviewValue };
}
