/*
 * Exposes health and a danger flag to the layout. The view derives no threshold; the state decides
 * what counts as danger.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Hud;

public interface IMainMenuWoundsState
{
    BigDouble Health { get; }

    bool IsInDanger { get; }
}

public sealed class MainMenuWoundsView : AutoView<IMainMenuWoundsState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("health", () => State.Health, 500),
        this.Variable("is_in_danger", () => State.IsInDanger),
    ];
}
