/*
 * Sets an item's present stats beside those of the next level and sells that level. The level is
 * bought for the slot, not for the item: price, obstacle and command all go by Slot, which is
 * found through the item's EquippedSlotKey. The item must therefore be worn while this menu is
 * shown.
 */
using Engine.Ecs;
using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Stats;
using Game.UI.Views.Items;
using Game.UI.Widgets.Buttons;
using Velmora.Numerics;

namespace Game.UI.Widgets.Items;

/// <summary>What an item does now and after the next level of its slot, and the button that buys the level.</summary>
public sealed class ItemUpgradeMenuWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;
}

sealed class ItemReRollUpgradeMenuState : ItemViewState<ItemUpgradeMenuWidget>, IItemUpgradeMenuState
{
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    public ItemReRollUpgradeMenuState()
    {
        MainStatsPanel = CreateChild(() => BuildStats(Item.MainStats));
        // Only the bonuses are sorted; the main stats keep the order of the model.
        BonusStatsPanel = CreateChild(() => BuildStats(Item.BonusStats.OrderBy(static stat => stat.SortOrder)));
        CostButtonPanel = CreateChild(BuildCostButton);
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ItemUpgradeMenu;

    public string Obstacle => ItemObstacle.OfLevel(Slot);

    /// <summary>
    /// With a price of 100 and 30 owned this is 70; it is 0 if no currency is short. If several are
    /// short, only the first one found is reported.
    /// </summary>
    public BigDouble Shortage => currencies.Shortage(Slot.UpgradePrice);

    public IState MainStatsPanel { get; }

    public IState BonusStatsPanel { get; }

    public IState CostButtonPanel { get; }

    protected override string ItemGuid => Widget.ItemGuid;

    /// <summary>
    /// The null-forgiving mark checks nothing at run time. The popup meets the condition by picking
    /// the item through its slot key.
    /// </summary>
    EquippedSlotModel Slot => slots.Get(Item.EquippedSlotKey!);

    public void Upgrade()
    {
        if (Slot.CanUpgrade)
            world.Execute(new UpgradeItemSlotCommand(Slot.Key));
    }

    // The numbers of the next level are shown only if there is one.
    Widget BuildStats(IEnumerable<ItemStatModel> stats) => ItemStatRows.BuildDouble(stats, hasPreview: Obstacle == ItemObstacle.None);

    Widget BuildCostButton() => new CostButtonWidget(UiConstants.ButtonKeys.UPGRADE, Slot.UpgradePrice)
    {
        OnBuy = Upgrade,
        Interactable = Slot.CanUpgrade,
        CostCurrencyViewReference = UiConstants.Views.Currencies.CurrencyCostBig,
    };
}
