/*
 * Exposes the reload bar to the layout: whether it is active, and its progress, passed on from the
 * state without clamping.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuReloadBarState
{
    bool IsActive { get; }

    float Progress { get; }
}

public sealed class MainMenuReloadBarView : AutoView<IMainMenuReloadBarState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("is_active", () => State.IsActive, true),
        this.Variable("progress", () => State.Progress, 0.6f),
    ];
}
