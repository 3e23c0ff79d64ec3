/*
 * Exposes a single flag from the state, which tells the layout whether to show the aim hint.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuAimHintState
{
    bool Show { get; }
}

public sealed class MainMenuAimHintView : AutoView<IMainMenuAimHintState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("show", () => State.Show, true)];
}
