/*
 * Lists the bonus stats of an item and sells a new roll of them. ReRoll checks Item.CanReRoll,
 * sets hasRolled and sends the command; stat lines built after that are flagged as new. Obstacle
 * and Shortage keep two reasons for a refusal apart: nothing to roll, or too little currency.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Currencies;
using Game.Domain.Items;
using Game.UI.Views.Items;
using Game.UI.Widgets.Buttons;
using Game.UI.Widgets.Stats;
using Velmora.Numerics;

namespace Game.UI.Widgets.Items;

/// <summary>The bonuses of an item, a lock for each, and the button that draws the others anew.</summary>
public sealed class ItemReRollMenuWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;
}

sealed class ItemReRollReRollMenuState : ItemViewState<ItemReRollMenuWidget>, IItemReRollMenuState
{
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    /// <summary>
    /// Set by the first roll and not reset while this state lives. It holds for the whole list, so
    /// lines of locked stats get IsNew too.
    /// </summary>
    bool hasRolled;

    public ItemReRollReRollMenuState()
    {
        StatsPanel = CreateChild(BuildStats);
        CostButtonPanel = CreateChild(BuildCostButton);
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ItemReRollMenu;

    public string Obstacle => ItemObstacle.OfReRoll(Item);

    public BigDouble Shortage => currencies.Shortage(Item.ReRollPrice);

    public IState StatsPanel { get; }

    public IState CostButtonPanel { get; }

    protected override string ItemGuid => Widget.ItemGuid;

    public void ReRoll()
    {
        // ReRoll is open to the view as well as to the button, so it does not rely on Interactable
        // alone.
        if (!Item.CanReRoll)
            return;
        hasRolled = true;
        world.Execute(new ReRollItemStatsCommand(Item.Guid));
    }

    /// <summary>
    /// One stat can give several lines. The key joins the stat's guid and the line's parameter,
    /// since the guid alone would be the same for two lines of one stat.
    /// </summary>
    Widget BuildStats() => new ColumnWidget(
        from stat in Item.BonusStats
        orderby stat.SortOrder
        from line in stat.UpgradeAttributes
        select new ItemStatsItemWidget(line, UiConstants.Views.Stats.ItemStatsItem, Item.Guid) { IsNew = hasRolled, Key = Key.Of(stat.Guid + line.Parameter) })
    { Gap = ItemStatRows.Gap };

    Widget BuildCostButton() => new CostButtonWidget(UiConstants.ButtonKeys.REROLL, Item.ReRollPrice)
    {
        OnBuy = ReRoll,
        Interactable = Item.CanReRoll,
        CostCurrencyViewReference = UiConstants.Views.Currencies.CurrencyCostBig,
    };
}
