/*
 * Exposes a tower level's number, timer and progress to the layout.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuTowerProgressionState
{
    int LevelNumber { get; }

    /// <summary>
    /// Value and maximum are passed on unscaled, as in 84 of 120, which would be a ratio of 0.7.
    /// Timer is bound independently of them.
    /// </summary>
    float CurrentValue { get; }

    float MaxValue { get; }

    int Timer { get; }

    bool ShowState { get; }
}

public sealed class MainMenuTowerProgressionView : AutoView<IMainMenuTowerProgressionState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("level_number", () => State.LevelNumber, 12),
        this.Variable("current_value", () => State.CurrentValue, 84f),
        this.Variable("max_value", () => State.MaxValue, 120f),
        this.Variable("timer", () => State.Timer, 84),
        this.Variable("show_state", () => State.ShowState, true),
    ];
}
