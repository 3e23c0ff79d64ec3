/*
 * Shows the equipment set for one weapon type, with a fast_equip event that the state carries out.
 * The slots are a nested state, passed to their panel after the base rendering.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Equipment;

public interface IEquipmentPageContentState
{
    string WeaponType { get; }

    bool CanFastEquip { get; }

    /// <summary>
    /// One state for the slots as a whole; the view does not go through them.
    /// </summary>
    IState SlotPanelState { get; }

    void FastEquip();
}

public sealed class EquipmentSetPanelView : AutoView<IEquipmentPageContentState>
{
    [ViewPart] readonly ViewPanel slotPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("can_fast_equip", () => State.CanFastEquip),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.SMG),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("fast_equip", () => State.FastEquip())];

    protected override void Render()
    {
        base.Render();
        slotPanel.Render(State.SlotPanelState);
    }
}
