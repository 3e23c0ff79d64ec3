/*
 * Offers a switch for each rarity and shows what the marked items would bring. The parts meet only
 * in the items model: the switches set the marks there, the materials panel reads their price, and
 * Dismantle sends a command without arguments that works on the marks.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>A switch for each rarity, and what its items are worth.</summary>
public sealed class ItemsAutoDeleteMenuWidget : StatefulWidget;

sealed class ItemsAutoDeleteMenuState : ViewState<ItemsAutoDeleteMenuWidget>, IItemsAutoDeleteMenuState
{
    const float Gap = 16;

    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly World world;

    public ItemsAutoDeleteMenuState()
    {
        RarityPanelState = CreateChild(BuildRarityPanel);
        ReturnedMaterialPanel = CreateChild(static () => new ReturnedMaterialsWidget());
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ItemsAutoDeleteMenu;

    public bool CanDismantle => items.CanDismantle;

    public IState RarityPanelState { get; }

    public IState ReturnedMaterialPanel { get; }

    public void Dismantle() => world.Execute(new DestroyMarkedItemsCommand());

    /// <summary>
    /// None gets no switch. The rarity is passed on as the enum's name, the form that the switch
    /// compares with. At two to a line, five switches would take three lines.
    /// </summary>
    static GridFlow BuildRarityPanel() => new(
        from rarity in Enum.GetValues<ItemsRarity>()
        where rarity != ItemsRarity.None
        select new ItemAutoDeleteItemWidget(rarity.ToString()))
    {
        MaxPerLine = 2,
        Gap = Gap,
        LineGap = Gap,
        Padding = new Edges(12, 20, 12, 0),
        Fills = true,
    };
}
