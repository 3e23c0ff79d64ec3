/*
 * Shows the squad's power, its number of places and whether it is empty, and renders the heroes
 * through one nested panel. The edit event goes to the state's Edit.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroesSquadPanelState
{
    bool CanEdit { get; }

    /// <summary>
    /// Bound apart from CanEdit, so the button can be shown while editing is not possible.
    /// </summary>
    bool ShowEditButton { get; }

    BigDouble Power { get; }

    IState HeroStatePanel { get; }

    bool IsEmpty { get; }

    /// <summary>How many heroes have room in the team.</summary>
    int Places { get; }

    void Edit();
}

public sealed class HeroesSquadPanelView : AutoView<IHeroesSquadPanelState>
{
    [ViewPart] readonly ViewPanel heroPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("can_edit", () => State.CanEdit, true),
        this.Variable("power", () => State.Power, 647),
        this.Variable("show_edit_button", () => State.ShowEditButton, true),
        this.Variable("is_empty", () => State.IsEmpty),
        this.Variable("places", () => State.Places, 3),
    ];

    /// <summary>
    /// Edit is called without a look at CanEdit, which is only bound as a variable.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("edit", () => State.Edit())];

    protected override void Render()
    {
        base.Render();
        heroPanel.Render(State.HeroStatePanel);
    }
}
