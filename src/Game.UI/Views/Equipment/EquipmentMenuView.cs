/*
 * Frames the equipment page: its content is a nested state, and the menu around it offers auto
 * delete, equipping the best and information. The flags for the first two go out as variables, and
 * the three events call the matching methods on the state.
 */
namespace Game.UI.Views.Equipment;

public interface IEquipmentMenuState
{
    bool CanAutoDelete { get; }

    /// <summary>
    /// Tells the layout whether the action is on offer; the equip_best event calls EquipBest
    /// without asking it.
    /// </summary>
    bool CanEquipBest { get; }

    IState Content { get; }

    /// <summary>The mission that brings the first things to wear, as long as there are none; else 0.</summary>
    int FirstGearMission { get; }

    void OpenAutoDelete();

    void EquipBest();

    void OpenInfo();
}

public sealed class EquipmentMenuView : AutoView<IEquipmentMenuState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("can_auto_delete", () => State.CanAutoDelete),
        this.Variable("can_equip_best", () => State.CanEquipBest),
        this.Variable("first_gear_mission", () => State.FirstGearMission),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_auto_delete", () => State.OpenAutoDelete()),
        this.Event("equip_best", () => State.EquipBest()),
        this.Event("open_info", () => State.OpenInfo()),
    ];

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.Content);
    }
}
