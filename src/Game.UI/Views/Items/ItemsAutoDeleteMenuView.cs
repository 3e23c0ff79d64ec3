/*
 * Hosts the bulk dismantling menu: one child panel for the rarities and one for the material
 * returned. The state decides through CanDismantle whether it can go ahead, and the dismantle
 * event carries no selection, so the state has to hold that too.
 */
namespace Game.UI.Views.Items;

public interface IItemsAutoDeleteMenuState
{
    bool CanDismantle { get; }

    IState RarityPanelState { get; }

    IState ReturnedMaterialPanel { get; }

    void Dismantle();
}

public sealed class ItemsAutoDeleteMenuView : AutoView<IItemsAutoDeleteMenuState>
{
    [ViewPart] readonly ViewPanel rarityPanel;
    [ViewPart] readonly ViewPanel returnerMaterialPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("can_dismantle", () => State.CanDismantle)];

    protected override AutoViewEventBinding[] Events => [this.Event("dismantle", () => State.Dismantle())];

    protected override void Render()
    {
        base.Render();
        rarityPanel.Render(State.RarityPanelState);
        returnerMaterialPanel.Render(State.ReturnedMaterialPanel);
    }
}
