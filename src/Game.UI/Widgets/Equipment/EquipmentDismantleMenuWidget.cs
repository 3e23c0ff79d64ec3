/*
 * Splits the items that nobody wears into two grids by their delete mark, and sends the commands
 * that mark and destroy them. The state keeps no selection of its own: a tap sends a command, the
 * mark is read from the item model, and both grids are built from that model. While CanDismantle
 * is false, the panel of marked items is absent and the view is told to stretch the height.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Items;
using Game.UI.Flows.Items;
using Game.UI.Views.Equipment;
using Game.UI.Widgets.Items;

namespace Game.UI.Widgets.Equipment;

/// <summary>Everything that nobody wears, what of it is to be taken apart, and what that pays.</summary>
public sealed class EquipmentDismantleMenuWidget : StatefulWidget;

sealed class EquipmentDismantleMenuState : ViewState<EquipmentDismantleMenuWidget>, IEquipmentDismantleMenuState
{
    const int CardsInALine = 5;
    const float CardSize = 186;
    const float Gap = 14;

    // How much more room the items have while nothing is marked.
    const float WholeHeight = 1.54f;

    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;

    public EquipmentDismantleMenuState()
    {
        MarkedToDismantledItemsPanel = CreateChild(() => CanDismantle ? BuildMarkedToDismantlePanel() : null);
        ItemsPanel = CreateChild(BuildItemsPanel);
        ReturnedMaterialsPanel = CreateChild(static () => new ReturnedMaterialsWidget());
    }

    public override WidgetViewReference View => UiConstants.Views.Equipment.EquipmentDismantleMenu;

    public bool HasItems => items.NotEquippedItems.Count > 0;

    public bool CanDismantle => items.CanDismantle;

    public float HeightMultiplier => CanDismantle ? 1 : WholeHeight;

    public IState MarkedToDismantledItemsPanel { get; }

    public IState ItemsPanel { get; }

    public IState ReturnedMaterialsPanel { get; }

    public void Dismantle()
    {
        // The command names no items, so what it destroys depends on the marks alone. Nothing is
        // sent while CanDismantle is false.
        if (CanDismantle)
            world.Execute(new DestroyMarkedItemsCommand());
    }

    public void BatchDismantle() => world.InitiateFlow(new OpenAutoDeleteItemsFlow());

    ScrollGridFlow BuildMarkedToDismantlePanel()
    {
        // The sort is stable, so items of equal rarity keep the order they have in
        // NotEquippedItems.
        var marked = items.NotEquippedItems.Where(static item => item.IsMarkedToDelete).OrderByDescending(static item => item.ItemRarity);
        return BuildGrid(BuildCards(UiConstants.Views.Items.MarkedToDeleteItem, marked).Concat(ItemWidget.BuildBottomRow(CardsInALine)));
    }

    ScrollGridFlow BuildItemsPanel() =>
        BuildGrid(BuildCards(UiConstants.Views.Items.InventoryItem, items.NotEquippedItems.Where(static item => !item.IsMarkedToDelete)));

    static ScrollGridFlow BuildGrid(IEnumerable<Widget> cards) => new(cards)
    {
        MaxAcross = CardsInALine,
        Align = Alignment.Centre,
        Gap = Gap,
        LineGap = Gap,
        Padding = new Edges(Gap),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
    };

    /// <summary>
    /// Both grids send the same command on a tap, with the guid and no direction. The guid is also
    /// the key, so a card is identified by its item and not by its place in the grid, which shifts
    /// as items are marked.
    /// </summary>
    IEnumerable<Widget> BuildCards(WidgetViewReference view, IEnumerable<ReceivedItemModel> some) => some.Select(item =>
        new ItemWidget(item.Guid, view, WidgetSize.Fixed(CardSize, CardSize))
        {
            Key = Key.Of(item.Guid),
            OnClick = () => world.Execute(new MarkItemToDeleteCommand(item.Guid)),
        });
}
