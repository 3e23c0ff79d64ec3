/*
 * Extends the purchase menu with main and bonus stats and the upgrade event. The item's variables
 * are inherited.
 */
namespace Game.UI.Views.Items;

public interface IItemUpgradeMenuState : IItemPurchaseState
{
    IState MainStatsPanel { get; }

    IState BonusStatsPanel { get; }

    void Upgrade();
}

public sealed class ItemUpgradeMenuView : ItemPurchaseView<IItemUpgradeMenuState>
{
    [ViewPart] readonly ViewPanel mainStatsPanel;
    [ViewPart] readonly ViewPanel bonusStatsPanel;

    protected override AutoViewEventBinding[] Events => [this.Event("upgrade", () => State.Upgrade())];

    protected override void Render()
    {
        // Also renders the cost button, since the base is ItemPurchaseView; the two stat panels
        // follow it.
        base.Render();
        mainStatsPanel.Render(State.MainStatsPanel);
        bonusStatsPanel.Render(State.BonusStatsPanel);
    }
}
