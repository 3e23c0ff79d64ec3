/*
 * Exposes a stealth puzzle's stage, mission, alarm and countdown to the layout.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuStealthPuzzleProgressionState
{
    int Stage { get; }

    int Mission { get; }

    /// <summary>
    /// Remaining and initial time are bound separately, as in 6.4 of 10, and the view neither
    /// counts down nor divides. The state has to keep RemainingTime current.
    /// </summary>
    float RemainingTime { get; }

    float InitialTime { get; }

    bool TimerStarted { get; }

    bool AlarmRaised { get; }
}

public sealed class MainMenuStealthPuzzleProgressionView : AutoView<IMainMenuStealthPuzzleProgressionState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stage", () => State.Stage, 1),
        this.Variable("mission", () => State.Mission, 7),
        this.Variable("remaining_time", () => State.RemainingTime, 6.4f),
        this.Variable("initial_time", () => State.InitialTime, 10f),
        this.Variable("timer_started", () => State.TimerStarted, true),
        this.Variable("alarm_raised", () => State.AlarmRaised, true),
    ];
}
