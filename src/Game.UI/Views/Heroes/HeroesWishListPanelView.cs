/*
 * Renders the wish list's heroes in a nested panel and sends the edit event to the state. Whether
 * the edit button shows and whether editing is possible are two separate variables, so one can
 * change without the other.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroesWishListPanelState
{
    bool CanEdit { get; }

    bool ShowEditButton { get; }

    IState HeroesState { get; }

    void Edit();
}

public sealed class HeroesWishListPanelView : AutoView<IHeroesWishListPanelState>
{
    [ViewPart] readonly ViewPanel heroesPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("show_edit_button", () => State.ShowEditButton, true),
        this.Variable("can_edit", () => State.CanEdit, true),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("edit", () => State.Edit())];

    protected override void Render()
    {
        base.Render();
        heroesPanel.Render(State.HeroesState);
    }
}
