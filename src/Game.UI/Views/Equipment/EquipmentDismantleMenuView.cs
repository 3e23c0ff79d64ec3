/*
 * Lets the player pick equipment to dismantle and see what comes back for it. Three nested states
 * fill the panels for the marked items, the items to choose from and the returned materials. The
 * dismantle and batch_dismantle events go to the state, which does the work.
 */
namespace Game.UI.Views.Equipment;

public interface IEquipmentDismantleMenuState
{
    bool HasItems { get; }

    /// <summary>
    /// Goes out as a variable and does not guard the events, so Dismantle and BatchDismantle are
    /// called whatever it says.
    /// </summary>
    bool CanDismantle { get; }

    float HeightMultiplier { get; }

    IState MarkedToDismantledItemsPanel { get; }

    IState ItemsPanel { get; }

    IState ReturnedMaterialsPanel { get; }

    void Dismantle();

    void BatchDismantle();
}

public sealed class EquipmentDismantleMenuView : AutoView<IEquipmentDismantleMenuState>
{
    [ViewPart] readonly ViewPanel markedToDismantleItemsPanel;
    [ViewPart] readonly ViewPanel itemsPanel;
    [ViewPart] readonly ViewPanel returnedMaterialsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("has_items", () => State.HasItems, true),
        this.Variable("can_dismantle", () => State.CanDismantle),
        this.Variable("height_multiplier", () => State.HeightMultiplier, 1),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("dismantle", () => State.Dismantle()),
        this.Event("batch_dismantle", () => State.BatchDismantle()),
    ];

    protected override void Render()
    {
        base.Render();
        markedToDismantleItemsPanel.Render(State.MarkedToDismantledItemsPanel);
        itemsPanel.Render(State.ItemsPanel);
        returnedMaterialsPanel.Render(State.ReturnedMaterialsPanel);
    }
}
