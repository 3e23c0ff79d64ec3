/*
 * Forwards the layout's pause event to the state and binds no variables of its own.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuPauseButtonState
{
    void Pause();
}

public sealed class MainMenuPauseButtonView : AutoView<IMainMenuPauseButtonState>
{
    protected override AutoViewEventBinding[] Events => [this.Event("pause", () => State.Pause())];
}
