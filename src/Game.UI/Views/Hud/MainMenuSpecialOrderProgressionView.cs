/*
 * Exposes a special order's timer, ratio and level numbers, and lets the state raise
 * on_sync_levels in the layout.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuSpecialOrderProgressionState
{
    float Ratio { get; }

    int Timer { get; }

    bool ShowState { get; }

    int FirstLvl { get; }

    int BeatenLevels { get; }

    /// <summary>
    /// Receives the delegate that raises on_sync_levels. The state has to keep it and call it, as
    /// the view never raises the event itself.
    /// </summary>
    Action? OnSyncLevels { set; }
}

public sealed class MainMenuSpecialOrderProgressionView : AutoView<IMainMenuSpecialOrderProgressionState>
{
    /// <summary>
    /// Only first_lvl asks for AutoViewSyncMode.Once; the other entries, beaten_levels included,
    /// use the default mode.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("timer", () => State.Timer, 54),
        this.Variable("show_state", () => State.ShowState, true),
        // The numbers change when the boss has got up, not when the fifth level is won.
        this.Variable("first_lvl", () => State.FirstLvl, 1, AutoViewSyncMode.Once),
        this.Variable("beaten_levels", () => State.BeatenLevels, 2),
        this.Variable("ratio", () => State.Ratio, 0.5f),
    ];

    protected override AutoViewEventBinding[] Events => [this.EventInvoker("on_sync_levels", raise => State.OnSyncLevels = raise)];
}
