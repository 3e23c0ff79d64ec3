/*
 * Hosts the inventory grid: Render passes the grid's state to its panel, and is_empty tells the
 * layout separately that there is nothing to show.
 */
namespace Game.UI.Views.Inventory;

public interface IInventoryMenuState
{
    IState Grid { get; }

    bool IsEmpty { get; }
}

public sealed class InventoryMenuView : AutoView<IInventoryMenuState>
{
    [ViewPart] readonly ViewPanel grid;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_empty", () => State.IsEmpty)];

    protected override void Render()
    {
        base.Render();
        grid.Render(State.Grid);
    }
}
