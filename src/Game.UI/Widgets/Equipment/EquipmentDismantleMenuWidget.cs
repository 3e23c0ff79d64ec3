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
        if (CanDismantle)
            world.Execute(new DestroyMarkedItemsCommand());
    }

    public void BatchDismantle() => world.InitiateFlow(new OpenAutoDeleteItemsFlow());

    ScrollGridFlow BuildMarkedToDismantlePanel()
    {
        var cards = BuildCards(UiConstants.Views.Items.MarkedToDeleteItem);
        return BuildGrid(cards
            .OrderByDescending(static card => card.Item.IsMarkedToDelete)
            .ThenByDescending(static card => card.Item.ItemRarity)
            .Select(static card => card.Widget)
            .Concat(ItemWidget.BuildBottomRow(CardsInALine)));
    }

    ScrollGridFlow BuildItemsPanel()
    {
        var cards = BuildCards(UiConstants.Views.Items.InventoryItem);
        return BuildGrid(cards.Where(static card => !card.Item.IsMarkedToDelete).Select(static card => card.Widget));
    }

    // The grid asks for its cards again after each mark. They stay the same ones, so that only their order is new.
    static ScrollGridFlow BuildGrid(IEnumerable<Widget> cards) => new(cards)
    {
        MaxAcross = CardsInALine,
        Align = Alignment.Centre,
        Gap = Gap,
        LineGap = Gap,
        Padding = new Edges(Gap),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
    };

    (ReceivedItemModel Item, Widget Widget)[] BuildCards(WidgetViewReference view) =>
    [
        .. items.NotEquippedItems.Select(item => (item, (Widget)new ItemWidget(item.Guid, view, WidgetSize.Fixed(CardSize, CardSize))
        {
            Key = Key.Of(item.Guid),
            OnClick = () => world.Execute(new MarkItemToDeleteCommand(item.Guid)),
        })),
    ];
}
