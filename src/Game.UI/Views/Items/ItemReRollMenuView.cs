/*
 * Extends the purchase menu with a panel of stats and the re_roll event; the item's variables and
 * the cost button come from ItemPurchaseView.
 */
namespace Game.UI.Views.Items;

public interface IItemReRollMenuState : IItemPurchaseState
{
    IState StatsPanel { get; }

    void ReRoll();
}

public sealed class ItemReRollMenuView : ItemPurchaseView<IItemReRollMenuState>
{
    [ViewPart] readonly ViewPanel statsPanel;

    protected override AutoViewEventBinding[] Events => [this.Event("re_roll", () => State.ReRoll())];

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsPanel);
    }
}
