/*
 * Binds whether the equipment button is locked and passes the open_equipment event to the state,
 * which decides what opening does.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuEquipmentButtonState
{
    bool IsLocked { get; }

    void OpenEquipment();
}

public sealed class HubMenuEquipmentButtonView : AutoView<IHubMenuEquipmentButtonState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_locked", () => State.IsLocked)];

    protected override AutoViewEventBinding[] Events => [this.Event("open_equipment", () => State.OpenEquipment())];
}
