/*
 * Shows what the player owns as one scrolling grid: currencies, then items by falling rarity, then
 * blank cells. The constructor registers BuildInventoryItems as the builder of the Grid child, and
 * that builder reads the injected models. IsEmpty draws on the same two sources as the grid, so a
 * new kind of content has to be added to both.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Currencies;
using Game.Domain.Items;
using Game.UI.Flows.Items;
using Game.UI.Views.Inventory;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Items;

namespace Game.UI.Widgets.Inventory;

/// <summary>The currencies, then all items from the rarest down.</summary>
public sealed class InventoryMenuWidget : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = 179;
    public const float EMPTY_CONTAINER_HEIGHT = 179;

    /// <summary>Empty cells that end the grid.</summary>
    public static IEnumerable<Widget> BuildBottomRow(int row) => Spacer.Repeat(row, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class InventoryMenuState : ViewState<InventoryMenuWidget>, IInventoryMenuState
{
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    public InventoryMenuState() => Grid = CreateChild(BuildInventoryItems);

    public override WidgetViewReference View => UiConstants.Views.Inventory.InventoryMenu;

    public IState Grid { get; }

    /// <summary>
    /// A currency at zero does not count: with no items and only a balance of 0 this is true.
    /// </summary>
    public bool IsEmpty => items.Values.Count == 0 && !OwnedCurrencies.Any();

    IEnumerable<CurrencyModel> OwnedCurrencies => currencies.Values.Where(static currency => currency.Amount > 0);

    /// <summary>
    /// The blanks are asked for by the line width, 4, and not by what the last line lacks.
    /// </summary>
    Widget BuildInventoryItems() => ItemGrid.Build([.. BuildCurrencies(), .. BuildItems(), .. InventoryMenuWidget.BuildBottomRow(ItemGrid.CellsInALine)]);

    IEnumerable<Widget> BuildCurrencies() =>
        from currency in OwnedCurrencies
        select new CurrencyAmountWidget(currency.Key, currency.Amount) { Key = Key.Of(currency.Key) };

    /// <summary>
    /// The sort is stable, so items of equal rarity keep the order of the model.
    /// </summary>
    IEnumerable<Widget> BuildItems() =>
        from item in items.Values
        orderby item.ItemRarity descending
        select new ItemWidget(item.Guid, UiConstants.Views.Items.InventoryItem)
        {
            Key = Key.Of(item.Guid),
            OnClick = () => world.InitiateFlow(new OpenItemPageFlow(item.Guid)),
        };
}
