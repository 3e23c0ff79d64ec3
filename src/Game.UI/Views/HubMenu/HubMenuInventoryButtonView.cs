/*
 * Binds whether the inventory button is locked and passes the open_inventory event to the state,
 * which decides what opening does.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuInventoryButtonState
{
    bool IsLocked { get; }

    void OpenInventory();
}

public sealed class HubMenuInventoryButtonView : AutoView<IHubMenuInventoryButtonState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_locked", () => State.IsLocked)];

    protected override AutoViewEventBinding[] Events => [this.Event("open_inventory", () => State.OpenInventory())];
}
