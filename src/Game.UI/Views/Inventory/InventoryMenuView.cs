namespace Game.UI.Views.Inventory;

public interface IInventoryMenuState
{
    IState Grid { get; }
}

public sealed class InventoryMenuView : AutoView<IInventoryMenuState>
{
    [ViewPart] readonly ViewPanel grid;

    protected override void Render()
    {
        base.Render();
        grid.Render(State.Grid);
    }
}
